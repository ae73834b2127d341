import { StyleSheet } from 'react-native';
import { CircularImage } from './CircularImage';
import { GuestBadge } from './GuestBadge';
import { Picture } from './Picture';
import { ShimmerBlock } from './ShimmerBlock';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

interface BillLineProps {
  label: string;
  amount: string;
  /** Whose it is. */
  imageUrl?: string;
  /** The same for a player without an account: their place in the list. */
  guest?: number;
  /** Makes the label a button. */
  onExplain?: () => void;
  /** For what the lines above come to. */
  color?: string;
  /** More than the amount, and crossed out beside it. */
  before?: string;
  /** The amount is being worked out. */
  isLoading?: boolean;
  /** The amount's. */
  testID?: string;
}

export const BillLine = ({
  label,
  amount,
  imageUrl,
  guest,
  onExplain,
  color,
  before,
  isLoading,
  testID,
}: BillLineProps) => {
  const sum = color !== undefined && [styles.sum, { color }];
  const isPerson = imageUrl !== undefined || guest !== undefined;
  return (
    // Tests on an iPhone would find no amount in a row that is one stop.
    <View accessible={!onExplain && !testID} row ai="center" style={{ gap: 12 }}>
      <View f={1} row ai="center" testID={label} onPress={onExplain} style={{ gap: 6 }}>
        {guest !== undefined && <GuestBadge position={guest} size={28} />}
        {imageUrl !== undefined && (
          <CircularImage url={imageUrl} size={28} defaultImage="empty_user_profile" />
        )}
        <Text numberOfLines={isPerson ? 1 : undefined} style={[styles.label, sum]}>
          {label}
        </Text>
        {onExplain && <Picture name="service-info" width={16} />}
      </View>
      {before && (
        <Text says={`was ${before}`} style={[styles.label, styles.before]}>
          {before}
        </Text>
      )}
      {isLoading ? (
        <ShimmerBlock w={66} h={21} />
      ) : (
        <Text testID={testID} style={[styles.amount, sum]}>
          {amount}
        </Text>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  label: {
    flexShrink: 1,
    // In the browser a long name without a gap would run into the amount.
    minWidth: 0,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 15,
    lineHeight: 21,
    color: Colors.WHITE_WHITE_3,
  },
  amount: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  before: { textDecorationLine: 'line-through' },
  sum: { fontFamily: 'Nexa-TextExtraBold', fontSize: 17, lineHeight: 24 },
});

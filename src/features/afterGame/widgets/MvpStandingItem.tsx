import { Platform, StyleSheet } from 'react-native';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

interface MvpStandingItemProps {
  /** Has won: wears the crown. */
  mvp?: boolean;
  imageUrl?: string;
  /** The handle. */
  name?: string;
  fullName?: string;
  votes?: number;
  /** Has not won, once the vote is over. */
  grey?: boolean;
  showRibbon?: boolean;
  showWinnerBackground?: boolean;
  /** Players with votes who have no place in the row; they stand on the photo of the last one. */
  remaining_votes?: number;
  /** Shows them. */
  handlePress?: () => void;
}

/** How a player stands in the vote, as a column. */
export const MvpStandingItem = ({
  mvp = false,
  imageUrl = '',
  name = '',
  fullName = '',
  votes = 0,
  grey = false,
  showRibbon = false,
  showWinnerBackground = false,
  remaining_votes = 0,
  handlePress,
}: MvpStandingItemProps) => {
  const size = mvp ? 72 : 60;
  return (
    <View ai="center" style={styles.column}>
      {showWinnerBackground && (
        <View style={styles.background} pointerEvents="none">
          <Picture name="mvp_winner" width={350} />
        </View>
      )}
      {mvp && <Picture name="mvp_icon_1" width={34} height={28} />}
      <View center style={mvp && styles.ring}>
        <CircularImage url={imageUrl} size={size} defaultImage="empty_user_profile" />
        {grey && <View w={size} h={size} br={size / 2} style={styles.grey} />}
        {remaining_votes > 0 && (
          <View
            center
            w={size}
            h={size}
            br={size / 2}
            onPress={handlePress}
            testID={`+${remaining_votes}`}
            style={styles.rest}
          >
            <Text ff="Nexa-Bold" fs={18} lh={24} c={Colors.WHITE_WHITE_1}>
              {`+${remaining_votes}`}
            </Text>
          </View>
        )}
      </View>
      <Text
        numberOfLines={1}
        ff="Nexa-Bold"
        fs={15}
        lh={20}
        mt={8}
        c={grey ? Colors.WHITE_WHITE_3 : Colors.WHITE_WHITE_1}
      >
        {name}
      </Text>
      {fullName ? (
        <Text numberOfLines={1} fs={15} lh={20} c={Colors.WHITE_WHITE_3}>
          {fullName}
        </Text>
      ) : null}
      {showRibbon && (
        <View style={styles.ribbon}>
          <Picture name="mvp_ribbon" width={110} />
        </View>
      )}
      <Text style={[voteCapsule.capsule, grey && voteCapsule.grey, styles.votes]}>
        {`${votes} ${votes === 1 ? 'vote' : 'votes'}`}
      </Text>
    </View>
  );
};

/** Holds a number of votes. */
export const voteCapsule = StyleSheet.create({
  capsule: {
    paddingHorizontal: 12,
    borderRadius: 14,
    overflow: 'hidden',
    fontFamily: 'Nexa-Bold',
    fontSize: 14,
    lineHeight: 28,
    color: '#CCA458',
    backgroundColor: '#27221C',
  },
  grey: { color: Colors.WHITE_WHITE_3, backgroundColor: '#272A2E' },
});

const styles = StyleSheet.create({
  column: { maxWidth: '100%' },
  background: { position: 'absolute', top: -100 },
  ring: { width: 84, height: 84, borderWidth: 1.5, borderColor: '#FFBE43', borderRadius: 42 },
  // Takes the colours out of the photo below; filters do so only on some phones.
  grey: {
    position: 'absolute',
    backgroundColor: 'grey',
    mixBlendMode: 'saturation',
    // Before Android 10 nothing blends: the photo would be gone.
    opacity: Platform.OS === 'android' && Platform.Version < 29 ? 0.6 : 1,
  },
  rest: { position: 'absolute', backgroundColor: 'rgba(25,26,28,0.75)' },
  votes: { marginTop: 8 },
  ribbon: { position: 'absolute', bottom: -26 },
});

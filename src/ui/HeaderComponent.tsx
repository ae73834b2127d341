import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { HeaderBand } from './HeaderBand';
import { asWayBack } from './lastPress';
import { Picture } from './Picture';
import { ShimmerBlock } from './ShimmerBlock';
import { Text } from './Text';
import { Timer } from './Timer';
import { Colors } from './theme';
import { View } from './View';

interface HeaderProps {
  heading?: string;
  /** Goes on after the heading, in the muted colour. */
  subheading?: string;
  headingstyles?: StyleProp<TextStyle>;
  /** Goes back, or closes the screen. */
  onPress?: () => void;
  /** Only the coloured band: no back control, no heading. */
  type?: boolean | string;
  /** A cross in place of the back arrow. */
  new_club?: boolean;
  /** The slot cart: the countdown of the held slots stands at the right. */
  cart?: boolean;
  /** Dims the status bar while a sheet covers the screen. */
  bg?: boolean;
  colors?: readonly [string, string, string];
  headerContainerStyle?: StyleProp<ViewStyle>;
  /** The player's own profile: coins and settings. */
  profile?: boolean;
  user_coins?: number;
  navigateVesk?: () => void;
  goToSettings?: () => void;
  /** Another player's profile: share. */
  other_user?: boolean;
  handleShare?: () => void;
  user_page_loading?: boolean;
}

/** The band at the top of nearly every stacked screen. What scrolls below it fades out. */
export const HeaderComponent = ({
  heading,
  subheading,
  headingstyles,
  onPress,
  type,
  new_club,
  cart,
  bg,
  colors,
  headerContainerStyle,
  profile,
  user_coins,
  navigateVesk,
  goToSettings,
  other_user,
  handleShare,
  user_page_loading,
}: HeaderProps) => (
  <HeaderBand dimmed={bg} colors={colors} style={headerContainerStyle}>
    {!type && (
      <>
        <Control
          name={new_club ? 'close' : 'back'}
          label={new_club ? 'Close' : 'Back'}
          onPress={new_club ? onPress : asWayBack(onPress)}
        >
          <Picture name={new_club ? 'close' : 'back-button-new'} width={24} />
        </Control>
        <Text
          role={heading ? 'heading' : undefined}
          aria-hidden={!heading}
          numberOfLines={1}
          style={[styles.heading, headingstyles]}
        >
          {heading}
          {subheading ? <Text style={[styles.heading, styles.subheading]}>{subheading}</Text> : null}
        </Text>
      </>
    )}
    {cart && <Timer slotCart />}
    {(profile || other_user) && user_page_loading && <ShimmerBlock disc={30} ml="auto" />}
    {profile && !user_page_loading && (
      <View animate delay={100} style={styles.group}>
        <Control
          name="coins"
          label={`${rounded(user_coins)} Vesk coins`}
          onPress={navigateVesk}
          style={styles.pill}
        >
          <Picture name="vesk_coin" width={20} />
          {user_coins !== undefined && <Text style={styles.coins}>{rounded(user_coins)}</Text>}
        </Control>
        <Control name="settings-icon" label="Settings" onPress={goToSettings} style={styles.round}>
          <Picture name="settings" width={20} />
        </Control>
      </View>
    )}
    {other_user && !user_page_loading && (
      <View animate delay={100} style={styles.group}>
        <Control name="share" label="Share" onPress={handleShare}>
          <Picture name="share" width={24} />
        </Control>
      </View>
    )}
  </HeaderBand>
);

const rounded = (coins?: number) => (coins === undefined ? '' : Math.round(coins * 100) / 100);

interface ControlProps {
  name: string;
  label: string;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

const Control = ({ name, label, onPress, style = styles.bare, children }: ControlProps) => (
  <View testID={name} aria-label={label} onPress={() => onPress?.()} style={style}>
    {children}
  </View>
);

const styles = StyleSheet.create({
  heading: { flex: 1, fontFamily: 'Nexa-Bold', fontSize: 19, lineHeight: 27, color: Colors.WHITE_WHITE_1 },
  subheading: { color: Colors.WHITE_WHITE_3 },
  group: { flexDirection: 'row', alignItems: 'center', gap: 12, marginLeft: 'auto' },
  // The room around a bare icon is for the thumb.
  bare: { padding: 12, margin: -12 },
  pill: {
    height: 32,
    paddingLeft: 6,
    paddingRight: 12,
    borderRadius: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    backgroundColor: 'rgba(232, 233, 237, 0.1)',
  },
  coins: { fontFamily: 'Nexa-TextBold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  round: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(232, 233, 237, 0.1)',
  },
});

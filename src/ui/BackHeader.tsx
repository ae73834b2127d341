import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { BackArrow } from './BackArrow';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { useInsets } from './useInsets';

interface BackHeaderProps {
  heading?: string;
  backAction?: () => void;
  /** Only the glow, without arrow and title. */
  type?: boolean | string;
}

/** A tall header under a blue glow. */
export const BackHeader = ({ heading, backAction, type }: BackHeaderProps) => {
  const { top } = useInsets();
  return (
    <LinearGradient
      colors={['rgba(8, 56, 146, 0.94)', 'rgba(6, 36, 92, 0.44)', 'rgba(13, 12, 12, 0.1)']}
      locations={[0.11, 0.55, 0.81]}
      style={[styles.header, { paddingTop: Math.max(30, top) }]}
    >
      {!type && (
        <>
          <BackArrow onPress={backAction} />
          <Text role="heading" numberOfLines={1} style={styles.title}>
            {heading}
          </Text>
        </>
      )}
    </LinearGradient>
  );
};

const styles = StyleSheet.create({
  header: { height: 116, flexDirection: 'row', alignItems: 'center', zIndex: 1, elevation: 1 },
  title: {
    ...Typo.TITLE_2_NEXA_BOLD_19_1,
    flexShrink: 1,
    paddingRight: 16,
    letterSpacing: -0.16,
    color: Colors.WHITE_WHITE_1,
  },
});

import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface SectionHeadProps {
  text: string;
  /** Name of the picture before the text. */
  icon?: string;
  onSeeAll?: () => void;
}

/** The title of a section of the Games tab, with a stroke under it. */
export const SectionHead = ({ text, icon, onSeeAll }: SectionHeadProps) => (
  <View row h={sectionHeadHeight} ph={16} style={styles.row}>
    {icon && (
      <View style={styles.icon}>
        <Picture name={icon} width={24} />
      </View>
    )}
    <View f={1} ai="flex-start">
      <Text
        role="heading"
        numberOfLines={1}
        c={Colors.WHITE_WHITE_1}
        style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
      >
        {text}
      </Text>
      <LinearGradient
        colors={['#2B69D6', 'rgba(43, 105, 214, 0)']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.stroke}
      />
    </View>
    {onSeeAll && (
      <View
        onPress={onSeeAll}
        testID={`See All ${text}`}
        aria-label={`See All ${text}`}
        hitSlop={16}
        style={styles.icon}
      >
        <Text c={Colors.BLUE_BLUE_1} style={Typo.C_3_SEE_ALL_NEXA_BOLD_14_1}>
          See All
        </Text>
      </View>
    )}
  </View>
);

export const sectionHeadHeight = 58;

const styles = StyleSheet.create({
  row: { gap: 10 },
  icon: { marginTop: 4 },
  stroke: { width: 96, height: 3, marginTop: 5, borderRadius: 2 },
});

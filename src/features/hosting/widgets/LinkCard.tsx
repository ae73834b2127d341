import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface LinkCardProps {
  /** Name of a picture before the title. */
  icon?: string;
  title: string;
  text: string;
  color?: string;
  onPress: () => void;
}

/** Leads to a screen of its own, with a line that says what for. */
export const LinkCard = ({ icon, title, text, color = Colors.WHITE_WHITE_1, onPress }: LinkCardProps) => (
  <View ph={16} pv={28} onPress={onPress} testID={title}>
    <View row ai="center" style={{ gap: 10 }}>
      {icon && <Picture name={icon} width={20} />}
      <Text c={color} style={[Typo.TITLE_2_NEXA_BOLD_19_1, { flexShrink: 1 }]}>
        {title}
      </Text>
      <Picture name="front-button-white" width={14} tint={color} />
    </View>
    <Text mt={10} mr={40} c={Colors.WHITE_WHITE_2} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
      {text}
    </Text>
  </View>
);

import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

export interface EmptyTexts {
  text?: string;
  subtext?: string;
  /** A picture's name. */
  icon?: string;
}

/** In place of a list of games that has none. */
export const EmptyComponent = ({ text, subtext, icon = '' }: EmptyTexts) => (
  <View f={1}>
    <View animate delay={100} f={1} center ph={40} pb={80}>
      {icon ? <Picture name={icon} width={93} /> : null}
      {text ? (
        <Text
          role="heading"
          ta="center"
          mt={32}
          c={Colors.WHITE_WHITE_1}
          style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
        >
          {text}
        </Text>
      ) : null}
      {subtext ? (
        <Text ta="center" mt={14} fs={16} lh={24} c={Colors.WHITE_WHITE_3}>
          {subtext}
        </Text>
      ) : null}
    </View>
  </View>
);

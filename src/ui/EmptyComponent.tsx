import { Picture } from './Picture';
import { Text } from './Text';
import { Colors, Typo } from './theme';
import { View } from './View';

export interface EmptyTexts {
  text?: string;
  subtext?: string;
  /** A picture's name. */
  icon?: string;
}

interface EmptyNoteProps extends EmptyTexts {
  /** The picture's. */
  width?: number;
}

/** Fills the place of what isn't there. */
export const EmptyComponent = (note: EmptyNoteProps) => (
  <View f={1}>
    <View animate delay={100} f={1} center ph={40} pb={80}>
      <EmptyNote {...note} />
    </View>
  </View>
);

/** Only its picture and words, for pages that place them themselves. */
export const EmptyNote = ({ text, subtext, icon, width = 93 }: EmptyNoteProps) => (
  <>
    {icon ? <Picture name={icon} width={width} /> : null}
    {text ? (
      <Text
        role="heading"
        ta="center"
        mt={icon ? 30 : 0}
        c={Colors.WHITE_WHITE_1}
        style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
      >
        {text}
      </Text>
    ) : null}
    {subtext ? (
      <Text ta="center" mt={text ? 12 : 0} fs={16} lh={24} c={Colors.WHITE_WHITE_3}>
        {subtext}
      </Text>
    ) : null}
  </>
);

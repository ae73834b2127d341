import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface InviteHintProps {
  title?: string;
  text?: string;
}

/** Stands where there is nobody to invite. */
export const InviteHint = ({ title, text }: InviteHintProps) => (
  <View center ph={36} pt={72} pb={40}>
    {title && (
      <Text
        role="heading"
        ta="center"
        mb={15}
        c={Colors.WHITE_WHITE_1}
        style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
      >
        {title}
      </Text>
    )}
    {text && (
      <Text ta="center" c={Colors.WHITE_WHITE_3} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
        {text}
      </Text>
    )}
  </View>
);

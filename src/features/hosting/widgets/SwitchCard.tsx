import type { ComponentProps } from 'react';
import { Picture } from '@/ui/Picture';
import { SwitchComponent } from '@/ui/SwitchComponent';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface SwitchCardProps extends ComponentProps<typeof SwitchComponent> {
  /** Name of a picture before the title. */
  icon?: string;
  title: string;
  text: string;
}

/** Something to turn on or off, with a line that says what comes of it. */
export const SwitchCard = ({ icon, title, text, ...toggle }: SwitchCardProps) => (
  <View mh={16} mv={28}>
    <View row ai="center" style={{ gap: 10 }}>
      {icon && <Picture name={icon} width={20} />}
      <Text f={1} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
        {title}
      </Text>
      <SwitchComponent label={title} {...toggle} />
    </View>
    <Text mt={10} mr={40} c={Colors.WHITE_WHITE_2} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
      {text}
    </Text>
  </View>
);

import { Children, Fragment, type ReactNode } from 'react';
import { Divider } from '@/ui/Divider';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** A section of ways to pay. */
export const OptionPanel = ({ heading, children }: { heading: string; children: ReactNode }) => (
  <View mb={32}>
    <Text role="heading" mb={14} ff="Nexa-Bold" fs={17} lh={24} c={Colors.WHITE_WHITE_1}>
      {heading}
    </Text>
    <View br={16} bg={Colors.BLACK_CARD_BLACK}>
      {Children.toArray(children).map((child, at) => (
        <Fragment key={at}>
          {at > 0 && <Divider />}
          {child}
        </Fragment>
      ))}
    </View>
  </View>
);

interface OptionLinkProps {
  title: string;
  subTitle?: string;
  logo: ReactNode;
  onPress: () => void;
}

/** Leads on to another screen. */
export const OptionLink = ({ title, subTitle, logo, onPress }: OptionLinkProps) => (
  <View row ai="center" ph={16} pv={14} testID={title} onPress={onPress} style={{ gap: 14 }}>
    {logo}
    <View f={1}>
      <Text numberOfLines={1} ff="Nexa-Bold" fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
        {title}
      </Text>
      {subTitle ? (
        <Text ff="Nexa-TextRegular" fs={13} lh={18} c={Colors.WHITE_WHITE_3}>
          {subTitle}
        </Text>
      ) : null}
    </View>
    <Picture name="front-button-grey1" width={18} />
  </View>
);

import { StyleSheet } from 'react-native';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Picture } from '@/ui/Picture';
import { SaidAloud } from '@/ui/SaidAloud';
import { Colors, Device, Text, Typo, View } from '@/ui/UiKit';

interface Props {
  kind: keyof typeof views;
  resetError: () => void;
}

/** What the player sees in place of the app: it broke, or it cannot be reached. */
export const ErrorFallbackScreen = ({ kind, resetError }: Props) => {
  const { picture, title, text } = views[kind];
  return (
    <View role="alert" bg={Colors.BLACK_BG_BLACK} style={StyleSheet.absoluteFill}>
      <SaidAloud words={`${title} ${text}`} />
      <HeaderComponent type />
      <View animate delay={150} f={1} center>
        <Picture {...picture} />
        <Text
          role="heading"
          c={Colors.WHITE_WHITE_1}
          ta="center"
          mt={44}
          mh={20}
          style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
        >
          {title}
        </Text>
        {text ? (
          <Text c={Colors.WHITE_WHITE_2} ta="center" mt={14} mh={36} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
            {text}
          </Text>
        ) : null}
        <CapsuleButton
          text="Retry"
          testID="Retry"
          type="popup"
          height={48}
          style={{ width: 144, marginTop: 56 }}
          onPress={resetError}
        />
      </View>
    </View>
  );
};

const broken = { name: 'something_wrong', width: (Device.width * 2) / 3, height: Device.width / 3 };

const views = {
  error: { picture: broken, title: 'Oops! Something went wrong!', text: '' },
  offline: {
    picture: { name: 'no_wifi', width: 90, height: 90 },
    title: 'Houston, we have lost you!',
    text: 'Please check your internet connection\nand try again,',
  },
  unreachable: {
    picture: broken,
    title: 'Zendaro can’t be reached',
    text: 'Please try again in a moment.',
  },
};

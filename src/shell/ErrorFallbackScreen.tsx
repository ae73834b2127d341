import { StyleSheet } from 'react-native';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Device, Text, Typo, View } from '@/ui/UiKit';

interface Props {
  kind: 'error' | 'offline' | 'unreachable';
  resetError: () => void;
}

/** What the player sees in place of the app: it broke, or it cannot be reached. */
export const ErrorFallbackScreen = ({ kind, resetError }: Props) => (
  <View bg={Colors.BLACK_BG_BLACK} style={StyleSheet.absoluteFill}>
    <HeaderComponent type />
    <View animate delay={150} f={1} center>
      {kind === 'offline' ? <Offline /> : <Broken title={brokenTitles[kind]} />}
      <CapsuleButton
        text="Retry"
        testID="Retry"
        type="popup"
        height={48}
        style={{ width: 144 }}
        onPress={resetError}
      />
    </View>
  </View>
);

const brokenTitles = {
  error: 'Oops! Something went wrong!',
  unreachable: 'Zendaro can’t be reached right now.\nWe are on it.',
};

const Broken = ({ title }: { title: string }) => (
  <>
    <Picture name="something_wrong" width={(Device.width * 2) / 3} height={Device.width / 3} />
    <Text c={Colors.WHITE_WHITE_1} ta="center" mt={40} mb={56} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
      {title}
    </Text>
  </>
);

const Offline = () => (
  <>
    <Picture name="no_wifi" width={90} height={90} />
    <Text c={Colors.WHITE_WHITE_1} mt={44} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
      Houston, we have lost you!
    </Text>
    <Text c={Colors.WHITE_WHITE_2} ta="center" mt={14} mh={36} mb={56} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
      {'Please check your internet connection\nand try again,'}
    </Text>
  </>
);

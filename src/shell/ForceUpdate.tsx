import { openStore } from '@/platform/otherApps';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, View } from '@/ui/UiKit';

/** Replaces the app while the installed version is older than the backend still serves. */
export const ForceUpdate = () => (
  <View animate delay={160} f={1} bg={Colors.BLACK_BG_BLACK}>
    <HeaderComponent type />
    <View f={1} center ph={36}>
      <View center w={100} h={100} br={50} bg="#191A1C">
        <Picture name="cloud_download" width={60} height={60} />
      </View>
      <Text c={Colors.WHITE_WHITE_1} ta="center" fw_700 fs={30} lh={38} mt={40}>
        {'Elevate your\nexperience'}
      </Text>
      <Text c={Colors.WHITE_WHITE_2} ta="center" fs={16} lh={28} mt={20}>
        Update to the latest version of Zendaro to score big on new features & keep the game going!
      </Text>
    </View>
    <View ph={20} pb={40}>
      <Text c={Colors.WHITE_WHITE_3} ta="center" fs={16} lh={22} mb={32}>
        You need to update to continue
      </Text>
      <PrimaryButton text="Update" testID="Update" height={54} onPress={openStore} />
    </View>
  </View>
);

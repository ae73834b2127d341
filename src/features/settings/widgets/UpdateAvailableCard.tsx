import { StyleSheet } from 'react-native';
import { appVersion } from '@/platform/device';
import { openStore } from '@/platform/otherApps';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** There is a newer version than the installed one. */
export const UpdateAvailableCard = () => (
  <View row ai="center" onPress={openStore} testID="Update" style={styles.card}>
    <Picture name="cloud_download" width={40} />
    <View f={1}>
      <Text ff="Nexa-Bold" fs={16} lh={24} c={Colors.WHITE_WHITE_1}>
        App update available
      </Text>
      <Text fs={15} lh={21} c={Colors.WHITE_WHITE_3}>
        {`Version ${appVersion()}`}
      </Text>
    </View>
    <Text style={styles.pill}>Update</Text>
  </View>
);

const styles = StyleSheet.create({
  card: {
    marginHorizontal: 16,
    padding: 16,
    gap: 14,
    borderRadius: 8,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
  pill: {
    paddingHorizontal: 14,
    borderRadius: 16,
    overflow: 'hidden',
    fontFamily: 'Nexa-Bold',
    fontSize: 14,
    lineHeight: 32,
    color: Colors.BLUE_BLUE_1,
    backgroundColor: '#262F40',
  },
});

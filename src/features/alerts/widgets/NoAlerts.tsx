import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

export const NoAlerts = () => (
  <View animate delay={300} center ph={40} pt={120}>
    <Picture name="alert_notif" width={90} />
    <Text role="heading" mt={28} mb={10} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
      No Alerts Yet
    </Text>
    <Text ta="center" style={Typo.NEXA_REGULAR_16}>
      Keep tabs on your shoutouts, follow requests & more
    </Text>
  </View>
);

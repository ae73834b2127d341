import { EmptyNote } from '@/ui/EmptyComponent';
import { View } from '@/ui/UiKit';

export const NoAlerts = () => (
  <View animate delay={300} center ph={40} pt={120}>
    <EmptyNote
      icon="no_alerts"
      width={160}
      text="No Alerts Yet"
      subtext="Keep tabs on your shoutouts, follow requests & more"
    />
  </View>
);

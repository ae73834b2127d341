import { ActivityIndicator } from 'react-native';
import { View } from '@/ui/UiKit';

/** Until a game has arrived. */
export const GroupchatLoading = () => (
  <View f={1} center pb={120} testID="loading">
    <ActivityIndicator size="large" color="#0956E6" />
  </View>
);

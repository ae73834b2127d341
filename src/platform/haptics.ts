import { selectionAsync } from 'expo-haptics';
import { Platform, Vibration } from 'react-native';

/** Answers a press with the shortest buzz there is. An iPhone's vibration lasts too long for that, so it ticks. */
export const buzz = () => {
  if (Platform.OS === 'ios') selectionAsync().catch(() => {});
  else Vibration.vibrate([2, 2]);
};

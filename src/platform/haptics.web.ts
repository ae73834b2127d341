import { Vibration } from 'react-native';

export const buzz = () => Vibration.vibrate([2, 2]);

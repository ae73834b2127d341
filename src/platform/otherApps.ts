import { Linking } from 'react-native';
import { say } from './shortMessage';

/** Opens an address with the app that it belongs to. */
export const openOtherApp = async (address: string) => {
  try {
    await Linking.openURL(address);
  } catch {
    say('There is no app for this on your phone');
  }
};

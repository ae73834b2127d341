import { Linking } from 'react-native';
import { settings } from '@/domain/settings';
import { platformName } from './device';
import { say } from './shortMessage';

/** Opens an address with the app that it belongs to. */
export const openOtherApp = async (address: string) => {
  try {
    await Linking.openURL(address);
  } catch {
    say('There is no app for this on your phone');
  }
};

/** Where the newest version of the app is to be had. */
export const openStore = () => {
  const page = settings.storePages[platformName()];
  if (page) openOtherApp(page);
};

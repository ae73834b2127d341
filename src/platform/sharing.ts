import { setStringAsync } from 'expo-clipboard';
import { Platform } from 'react-native';
import { settings } from '@/domain/settings';
import { openOtherApp } from './otherApps';
import { openShareSheet } from './shareSheet';
import { say } from './shortMessage';

/** The messaging app, a text message, the clipboard, or whichever app the player picks from the phone's sheet. */
export type ShareTarget = 'WHATSAPP' | 'SMS' | 'copy_link' | 'share';

/** Hands a link, or a text with one, to another app. */
export const share = (message: string, target: ShareTarget = 'share') => ways[target](message);

export const copy = async (message: string, done = 'Copied') => {
  const isCopied = await setStringAsync(message).catch(() => false);
  say(isCopied ? done : 'This could not be copied');
};

const ways: Record<ShareTarget, (message: string) => Promise<void>> = {
  WHATSAPP: (message) => openOtherApp(`${settings.clickToChat}/?text=${encodeURIComponent(message)}`),
  SMS: (message) =>
    openOtherApp(`sms:${Platform.OS === 'ios' ? '&' : '?'}body=${encodeURIComponent(message)}`),
  copy_link: (message) => copy(message),
  share: async (message) => {
    if (!(await openShareSheet('Share via', message))) await copy(message);
  },
};

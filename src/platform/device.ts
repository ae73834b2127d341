import {
  getAndroidId,
  getIosIdForVendorAsync,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import { Platform } from 'react-native';

export const appVersion = (): string => nativeApplicationVersion ?? '';

/** Null where the app is not installed from a store, as in the browser. */
export const buildNumber = (): number | null => Number(nativeBuildVersion) || null;

export const platformName = (): string => Platform.OS;

/** The same for as long as the app stays installed. */
export const deviceId = async (): Promise<string> =>
  Platform.OS === 'android' ? getAndroidId() : ((await getIosIdForVendorAsync()) ?? '');

import { settings } from '@/domain/settings';
import { startAppsFlyer } from './analytics';
import { platformName } from './device';

/** Starts the attribution SDK. On an iPhone it waits for the player's word on tracking, but not for ever. */
export const AFInit = () =>
  startAppsFlyer({
    ...settings.attribution,
    isDebug: false,
    onInstallConversionDataListener: true,
    onDeepLinkListener: true,
    timeToWaitForATTUserAuthorization: 10,
    currentDeviceLanguage: platformName() === 'ios' ? 'EN' : undefined,
  });

/** Asks the attribution service what one of its links leads to, as the path of a link into the app: "game/1". */
export const resolveAttributionLink = async (link: string): Promise<string> =>
  new URLSearchParams(link.split('?')[1]).get('deep_link_value') ?? '';

import { settings } from '@/domain/settings';
import { startAppsFlyer } from './analytics';
import { platformName } from './device';

/**
 * Stands in for the attribution SDK until that is built in. On an iPhone it waits for the player's word on tracking, but
 * not for ever.
 */
export const AFInit = () =>
  startAppsFlyer({
    ...settings.attribution,
    isDebug: false,
    onInstallConversionDataListener: true,
    onDeepLinkListener: true,
    timeToWaitForATTUserAuthorization: 10,
    currentDeviceLanguage: platformName() === 'ios' ? 'EN' : undefined,
  });

/**
 * What one of the service's links leads to, as the path of a link into the app: "game/1". It would be asked; here the
 * link itself says so.
 */
export const resolveAttributionLink = async (link: string): Promise<string> =>
  new URLSearchParams(link.split('?')[1]).get('deep_link_value') ?? '';

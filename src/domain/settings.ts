/** Everything that differs from one installation to the next: origins, keys and texts about the company. */

const page = (globalThis as { location?: { origin?: string } }).location?.origin;
const fromPage = page?.startsWith('http') ? page : undefined;
const localOrigin = process.env.EXPO_PUBLIC_BACKEND_ORIGIN || fromPage || 'http://localhost:8080';

export const settings = {
  /** The backend that this build talks to, without a trailing slash. */
  backendOrigin: localOrigin,
  socketOrigin: localOrigin,
  productionBackendOrigin: 'https://api.zendaro.example',
  productionSocketOrigin: 'https://chat.zendaro.example',

  /** Hosts of the links that players share. */
  productionShareHost: 'https://play.zendaro.example',
  stagingShareHost: localOrigin,
  websiteHosts: ['zendaro.example', 'www.zendaro.example'],
  websiteTestHost: 'test.zendaro.example',
  /** Of the attribution service: one for shared links, one for clicks on advertisements. */
  attributionHosts: ['zendaro.onelink.example', 'clicks.zendaro.example'],
  attribution: { devKey: 'Zq00000000000000000000', appId: 'id0000000000', appInviteOneLink: 'zendaro' },

  placeholderImageOrigin: localOrigin,
  /** The picture of players who set none. */
  defaultAvatar: `${localOrigin}/pictures/avatar.svg`,
  /** The picture of the people who answer in support chats. */
  defaultSupportAvatar: `${localOrigin}/pictures/support.svg`,
  /** Click-to-chat address of the messaging app that carries the support line. */
  clickToChat: 'https://wa.me',
  /** Ten digits, without the country code. */
  supportNumber: '8000000000',

  /** Where "Update" leads, by platform. */
  storePages: {
    android: 'https://play.google.com/store/apps/details?id=in.zendaro.app&hl=en_US',
    ios: 'https://apps.apple.com/in/app/id0000000000',
  } as Record<string, string | undefined>,

  /** Stands for the player's place while nothing better is known. */
  defaultPlace: { city: 'Chennai', locality: 'Anna Nagar', lat: 13.085, lng: 80.2101 },

  merchantId: 'zq',
  /** Our name at the payment orchestrator. */
  orchestratorMerchantId: 'zendaro',
  /** Where the pages of banks lead back to. */
  returnUrl: 'https://www.zendaro.example/',
  logo: 'https://www.zendaro.example/logo.png',
  paymentGatewayKey: 'rzp_live_Zq0000000local',
  analyticsTokens: {
    production: '00000000000000000000000000000001',
    test: '00000000000000000000000000000002',
  },
  crashReportsDsn: '',
  /** The project that may send pushes to the app. */
  pushSenderId: '000000000000',

  company: {
    name: 'the operating company of Zendaro',
    email: 'support@zendaro.example',
    address: 'Chennai, Tamil Nadu, India',
  },
} as const;

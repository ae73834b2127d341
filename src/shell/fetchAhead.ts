import { paymentLayers } from '@/features/payments/JuspayProvider';
import { isOpen, navigationRef } from '@/platform/navigation';
import { answersNow } from '@/platform/reachability';
import { storedToken } from '@/platform/storage';
import { wait } from '@/platform/wait';
import { isAsking } from '@/server/ask';
import { appStackScreens, authNavigator, bottomTabList } from './routes';
import { SignedIn } from './signedIn';

const signUp = [
  authNavigator.MobileNumber,
  authNavigator.MobileOtp,
  authNavigator.NameScreen,
  authNavigator.UserName,
  authNavigator.EmailScreen,
  authNavigator.ProfilePhoto,
  authNavigator.SportsInterst,
  authNavigator.NotificationPermission,
  authNavigator.LocationPermission,
];
const [home, games, venues, messages, alerts] = bottomTabList.map(({ component }) => component);
/** What most players open after Home. */
const nextScreens = [
  games,
  venues,
  appStackScreens.VenueScreen,
  messages,
  alerts,
  appStackScreens.GameDetails,
  appStackScreens.GameInfoScreen,
  appStackScreens.Bookings,
  appStackScreens.ProfilePage,
];

/** For the browser: a screen whose code isn't there yet opens black. */
export const fetchAhead = async () => {
  const stop = navigationRef.addListener('state', async () => {
    if (!isOpen(['Home'])) return;
    stop();
    // What Home shows goes first.
    await wait(2000);
    await fetchInTurn(nextScreens);
    // A newer build may take this one's place: whoever can get to a payment by then has to be able to pay.
    if (!savesData()) await fetchInTurn([...paymentLayers, ...Object.values(appStackScreens)]);
  });
  if ((await storedToken()) === null) {
    // So does the first page.
    await wait(2000);
    await fetchInTurn(signUp);
  }
  // While the backend is asked who this is.
  await Promise.allSettled([SignedIn.fetch(), home.fetch()]);
};

/** Only some browsers tell. */
const savesData = () =>
  (navigator as Navigator & { connection?: { saveData?: boolean } }).connection?.saveData === true;

/** One after the other, and none while the player waits for an answer. What fails is fetched when it is opened. */
const fetchInTurn = async (screens: { fetch: () => Promise<void> }[]) => {
  for (const screen of screens) {
    while (isAsking()) await wait(100);
    // Without a line all others would fail, too, and many browsers never ask again for what has failed.
    await screen.fetch().catch(async () => {
      while (!(await answersNow())) await wait(5_000);
    });
  }
};

// Without this an edit to the table of routes would load the page anew.
import.meta.hot?.accept();

import { isOpen, navigation } from '@/platform/navigation';

/** What most players open next. */
const nextScreens = [
  () => import('@/features/venuePage/VenueScreen'),
  () => import('@/features/joining/GameDetails'),
  () => import('@/features/gamePage/GameInfoScreen'),
  () => import('@/features/booking/Bookings'),
  () => import('@/features/profiles/ProfilePage'),
];

/** For the browser: over a slow line a screen whose code is still on its way opens black. */
export const fetchAhead = () => {
  const stop = navigation.addListener('state', () => {
    if (!isOpen(['Home'])) return;
    stop();
    // Home loads first.
    setTimeout(fetchNext, 2000);
  });
};

/** One after the other, each while the browser has nothing else to do. What fails is fetched when it is opened. */
const fetchNext = async () => {
  for (const load of nextScreens) {
    await new Promise((resolve) => (globalThis.requestIdleCallback ?? setTimeout)(resolve));
    await load().catch(() => {});
  }
};

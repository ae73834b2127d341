import { useEffect, useLayoutEffect } from 'react';
import { isAttributionLink, type LinkTarget, parseLink } from '@/domain/links';
import { resolveAttributionLink } from '@/platform/attribution';
import { onLink, startLink } from '@/platform/incomingLinks';
import { go, navigationRef } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { setDeeplink } from '@/store/actions/session';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { loadCode } from '@/ui/lazy';

/**
 * Brings in the link that started the app, and those that come later. The browser's stands in the address, which the
 * navigation replaces as soon as it has drawn its first screen.
 */
export const useLinks = () =>
  useLayoutEffect(() => {
    startLink().then((link) => {
      if (link) receiveLink(link);
    });
    return onLink(receiveLink);
  }, []);

/** Opens a link as soon as the splash is over. Whoever has to sign in first finds it open afterwards. */
export const receiveLink = async (link: string) => {
  const ownLink = isAttributionLink(link) ? `vesk://${await resolveAttributionLink(link)}` : link;
  const target = parseLink(ownLink);
  if (!target) {
    store.dispatch(setDeeplink());
    return;
  }
  const isInside = (await stackAfterSplash()) === 'app_stack';
  const isGuest = !store.getState().loginReducer.token;
  if (!isInside) store.dispatch(setDeeplink({ url: ownLink }));
  // Who is in the middle of the sign-up stays there.
  if (!isInside && !isGuest) return;
  await wait(200);
  // A venue is there for everyone to see. Where it is gone, others of its sport are there after the sign-in.
  if (isInside || target.kind === 'venue') return open(target);
  go('MobileNumber');
};

/** Opens the link that waited for the sign-in. */
export const useParkedLink = () => {
  const url = useAppSelector(({ loginReducer }) => loginReducer.deeplink?.url);
  useEffect(() => {
    if (!url) return;
    wait(250).then(async () => {
      const target = withoutMove(parseLink(url));
      if (target) await open(target);
      store.dispatch(setDeeplink());
    });
  }, [url]);
};

/** What opens the screens knows half of the app, so it comes with the first link. */
const open = async (target: LinkTarget) => {
  const { openLinkTarget } = await loadCode(() => import('./openLinkTarget'));
  return store.dispatch(openLinkTarget(target));
};

/** The sign-in has just asked the player where they are. */
const withoutMove = (target?: LinkTarget): LinkTarget | undefined => {
  if (target?.kind === 'place') return;
  return target?.kind === 'venues' ? { ...target, place: undefined } : target;
};

/** Settles when the splash has made way for one of the two stacks, and its screens are drawn. */
const stackAfterSplash = () =>
  new Promise<string>((resolve) => {
    const look = () => {
      const top = navigationRef.isReady() ? navigationRef.getRootState()?.routes.at(-1) : undefined;
      if (!top?.state || top.state.stale) return;
      stop();
      resolve(top.name);
    };
    const stop = navigationRef.addListener('state', look);
    look();
  });

import { navigationRef } from '@/platform/navigation';

/** The screen on top by its route's name, and what it was opened with; inner screens of a stack count. */
export const openRoute = () => {
  let { name, params } = navigationRef.getCurrentRoute() ?? { name: '' };
  while (params && 'screen' in params)
    ({ screen: name, params } = params as { screen: string; params?: object });
  return { name, params };
};

/** The names of the open screens, from the lowest up; all tabs are one. */
export const openScreens = () =>
  navigationRef
    .getRootState()
    ?.routes.at(-1)
    ?.state?.routes.map(({ name }) => name);

import { parseLink } from '@/domain/links';
import { openClub } from '@/doors/club';
import { openGameLink } from '@/features/games/openGameLink';
import { openOtherApp } from '@/platform/otherApps';
import type { Deferred } from '@/store/store';

/** Opens a link of a message: shared games and clubs in here, all others outside. */
export const openLink =
  (link: string): Deferred =>
  (dispatch) => {
    const target = parseLink(link);
    if (target?.kind === 'game') dispatch(openGameLink(target.id));
    else if (target?.kind === 'club') openClub({ clubId: target.id, channelId: target.channel });
    else openOtherApp(link);
  };

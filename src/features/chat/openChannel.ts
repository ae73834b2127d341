import type { Channel } from '@/domain/records';
import { openChat } from '@/doors/chat';
import { openClub } from '@/doors/club';
import { openGameChannel } from '@/doors/game';
import type { Deferred } from '@/store/store';
import { peerOf } from './rules';

/** Opens a chat on its own screen, or on the page of its game or club. */
export const openChannel =
  (channel: Channel): Deferred =>
  (_, getState) => {
    const { _id, type, game, club } = channel;
    if (type === 'game') openGameChannel({ _id, game }, { tab: 1 });
    if (type === 'club') openClub({ club, channelId: _id });
    if (type === 'support') openChat({ support: 'support', supportItem: channel });
    const selectedUser = peerOf(channel, getState().loginReducer.user._id);
    if (type === 'solo' && selectedUser) openChat({ selectedUser });
  };

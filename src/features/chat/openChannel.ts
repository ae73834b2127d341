import type { Channel } from '@/domain/records';
import { push } from '@/platform/navigation';
import type { Deferred } from '@/store/store';
import { peerOf } from './rules';

/** Opens a chat on its own screen, or on the page of its game or club. */
export const openChannel =
  (channel: Channel): Deferred =>
  (_, getState) => {
    const { _id, type, game, club } = channel;
    if (type === 'game')
      push('GameInfoScreen', { screen: 'GameInfo', params: { tab: 1, channel: { _id, game } } });
    if (type === 'club') push('ClubScreens', { screen: 'ClubTab', params: { club, channelId: _id } });
    if (type === 'support')
      push('IndividualChat', {
        screen: 'IndividualChat',
        params: { support: 'support', supportItem: channel },
      });
    const selectedUser = peerOf(channel, getState().loginReducer.user._id);
    if (type === 'solo' && selectedUser)
      push('IndividualChat', { screen: 'IndividualChat', params: { selectedUser } });
  };

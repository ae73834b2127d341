/*
 * Lists the channels a player belongs to, latest message first, one page at a time, with the
 * unread counts of that page. Channels are filtered, turned into records and sorted before the
 * page is cut, because the order depends on each record's last message.
 */
import type { Channel, ChannelListPage } from '@/domain/records';
import { count } from './checks';
import { clubRecord } from './clubs';
import type { Endpoints } from './endpoint';
import { membersOf } from './members';
import { playersOf, summariesOf } from './players';
import type { State, StoredChannel } from './state';

const fewest = 20;

export const chat: Endpoints = {
  'POST v3/channel/user': ({ state, me, body }): ChannelListPage => {
    const channels = Object.values(state.channels)
      .filter((channel) => membersOf(state, channel).includes(me._id))
      .filter(({ type }) => !body.type || type === body.type)
      .map((channel) => channelRecord(state, channel))
      .sort((one, other) => (other.last_message_time ?? '').localeCompare(one.last_message_time ?? ''));
    // The app names the last channel it holds: found at index 19, the page starts at 20. An
    // unknown or missing one gives -1 + 1 = 0, the first page.
    const start = channels.findIndex(({ _id }) => _id === body.last_channel) + 1;
    // A limit of 5 still yields up to 20 channels, one of 50 up to 50.
    const page = channels.slice(start, start + Math.max(fewest, count(body.limit, fewest)));
    const unread = page.map(({ _id }) => ({ channel: _id, messages: unreadMessages(state, _id, me._id) }));
    return { channels: page, unread: unread.filter(({ messages }) => messages > 0) };
  },
};

const channelRecord = (state: State, channel: StoredChannel): Channel => {
  const { _id, type, name, profile_picture } = channel;
  const game = state.games[channel.game ?? ''];
  const club = state.clubs[channel.club ?? ''];
  // Relies on messages being stored oldest first.
  const last = state.messages[_id]?.at(-1);
  const [author] = playersOf(state, last ? [last.author] : []);
  return {
    _id,
    type,
    name,
    profile_picture,
    game: game && { _id: game._id, name: game.name, image: game.image, sport_name: game.sport_name },
    club: club && clubRecord(state, club),
    admins: type === 'solo' ? summariesOf(state, channel.members) : undefined,
    last_message: last && {
      _id: last._id,
      author: { _id: last.author, name: author?.name ?? '', handle: author?.handle },
      type: last.type,
      message: last.message,
      is_deleted: last.is_deleted,
    },
    last_message_time: last?.created_at,
  };
};

const unreadMessages = (state: State, channelId: string, userId: string) => {
  // The player's own messages don't count, nor does one created exactly at the read time.
  const readAt = state.channels[channelId].read[userId] ?? '';
  return (state.messages[channelId] ?? []).filter(
    ({ author, created_at }) => author !== userId && created_at > readAt,
  ).length;
};

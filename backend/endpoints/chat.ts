/*
 * Answers the app's requests about chats: listing and searching them, paging through messages,
 * sending, deleting, marking as read and opening new ones. Messages lie in one list per channel,
 * oldest first, and paging, the order of chats and the last message shown rely on that order.
 * Whatever is sent is checked first, then matched against what the same author sent before, and is
 * stored, told and pushed only if it is new. Unread counts come from comparing message times with
 * the mark that each player leaves in the channel.
 */
import type { Channel, ChannelListPage, ChatMessage, PlayerSummary } from '@/domain/records';
import { count, found, isRecord, keptText, text } from '../checks';
import { type Call, type Endpoints, Refusal } from '../endpoint';
import { newId } from '../ids';
import { isClosed, membersOf } from '../members';
import { addMessage, authorOf, deleteMessage, supporter, tellMessage } from '../notices';
import { push } from '../outbox';
import { playersOf, summariesOf } from '../players';
import type { State, StoredChannel, StoredMessage } from '../state';
import { clubRecord } from './clubs';
import { best, findPlayers } from './search';

/**
 * The default for both kinds of page, and for the list of chats also the least: a limit of 5 still
 * gives 20.
 */
const pageSize = 20;
const longestMessage = 5000;

export const chat: Endpoints = {
  'POST v3/channel/user': ({ state, me, body }): ChannelListPage => {
    // Times are ISO strings in UTC, so comparing them as text puts them in order of time. The
    // arguments are swapped to get the latest first.
    const channels = listedChannels(state, me._id)
      .filter(({ type }) => !body.type || type === body.type)
      .sort((one, other) => lastTime(state, other).localeCompare(lastTime(state, one)));
    // The page starts after the last chat the app has. If that is at index 19, the page starts at
    // 20; if it is missing or unknown, findIndex gives -1 and the page starts at 0.
    const start = channels.findIndex(({ _id }) => _id === body.last_channel) + 1;
    const page = channels.slice(start, start + Math.max(pageSize, count(body.limit, pageSize)));
    // Counted for the chats of this page alone; those with 0 are dropped from the answer below.
    const unread = page.map(({ _id }) => ({ channel: _id, messages: unreadMessages(state, _id, me._id) }));
    return {
      channels: page.map((channel) => channelRecord(state, channel)),
      unread: unread.filter(({ messages }) => messages > 0),
    };
  },
  'POST v2/search/channel_search': ({ state, me, body }): Channel[] => {
    const channels = listedChannels(state, me._id).map((channel) => channelRecord(state, channel));
    // A chat between two has no name of its own here, so it is found by the other player's handle
    // or name. The player's own are left out, or a search for them would match each such chat.
    return best(channels, text(body.searchTerm), ({ name, game, club, admins = [] }) => [
      name ?? game?.name ?? club?.name ?? '',
      ...admins.filter(({ _id }) => _id !== me._id).flatMap((peer) => [peer.handle, peer.name]),
    ]).map((channel) => ({ ...channel, counter: unreadMessages(state, channel._id, me._id) }));
  },
  'POST v2/search/peer_chats': ({ state, me, body }): PlayerSummary[] =>
    findPlayers(state, text(body.searchTerm), me),

  'POST v3/dm/:channel_id': (call) => messagePage(call, call.params.channel_id),
  'POST v3/dm': (call) => messagePage(call, text(call.body.channel), text(call.body.messageId)),
  // Messages of the sockets come this way, too.
  'POST v3/dm/failed': (call): ChatMessage[] => {
    // Entries that are not records are dropped, and anything but an array counts as no messages.
    const sent = Array.isArray(call.body.messages) ? call.body.messages.filter(isRecord) : [];
    // Two passes on purpose: all messages are checked before the first is stored. If the third of
    // three is refused, the first two are not kept either.
    return sent.map((message) => readMessage(call, message)).map((message) => takeMessage(call, message));
  },
  // Delivered ones are deleted in the same way.
  'POST v3/dm/clear/failed/:message_id': (call) => {
    const { state, me, params } = call;
    // The app names just the message, so the chat that holds it has to be searched for.
    const channel = Object.values(state.channels).find(({ _id }) =>
      state.messages[_id]?.some((message) => message._id === params.message_id),
    );
    const { _id } = found(channel, 'message');
    const held = state.messages[_id].find((message) => message._id === params.message_id)!;
    // Being its author is not enough: a notice such as that of a player joining a club can bear
    // the player as author too, so the type is checked as well.
    if (held.author !== me._id || held.type !== 'text')
      throw new Refusal('Only your own messages can be deleted.', 403);
    deleteMessage(call, _id, held);
  },
  'POST v3/socket/read/:channel_id': (call) => {
    const { state, me, now, params } = call;
    // The later of the two times wins. With the clock at 12:00:00.000 and a last message of
    // 12:00:00.002, the mark becomes .002; with the clock alone, that message would stay unread.
    const channel = ownChannel(call, params.channel_id);
    // A message may bear a time that is just ahead of the clock.
    channel.read[me._id] = [now.toISOString(), lastTime(state, channel)].sort()[1];
  },

  'POST v3/channel/start/conversation': ({ state, me, body }) => {
    const other = found(state.users[text(body.user)], 'player');
    // Compares the objects, not their ids, and so relies on me being the very object that
    // state.users holds.
    if (other === me) throw new Refusal('You cannot write to yourself.');
    return openChannel(state, { type: 'solo', members: [me._id, other._id] });
  },
  'POST v3/channel/start/conversation/support': (call) => openSupport(call, supporter.name),
  'POST v3/channel/start/conversation/support/game': (call) => {
    // The game's id becomes the about of the chat, so each game a player asks about gets its own
    // support chat, and asking again leads back to it.
    const { _id, name } = found(call.state.games[text(call.body.game)], 'game');
    return openSupport(call, `Help with ${name}`, _id);
  },
  'POST v3/channel/start/conversation/support/refund': (call) =>
    openSupport(call, 'Help with a refund', keptText(call.body.refund, 100)),
};

/** The one that there is already, or a new one. */
const openChannel = (
  state: State,
  given: Pick<StoredChannel, 'type' | 'members' | 'name' | 'profile_picture' | 'about'>,
): Channel => {
  // The order of members does not matter: a chat that A opened with B is found when B opens one
  // with A. The name is not compared, so a chat keeps its old one if the game was renamed since.
  const isSame = ({ type, members, about }: StoredChannel) =>
    type === given.type && about === given.about && given.members.every((id) => members.includes(id));
  let channel = Object.values(state.channels).find(isSame);
  if (!channel) {
    channel = { _id: newId('channel'), read: {}, ...given };
    state.channels[channel._id] = channel;
    // The list is made along with the channel, as other code here reads it without a check, such
    // as the answer of the support.
    state.messages[channel._id] = [];
  }
  return channelRecord(state, channel);
};

/**
 * The player is the sole member; the support writes in the chat without being listed in it.
 */
const openSupport = ({ state, me }: Call, name: string, about?: string) =>
  openChannel(state, {
    type: 'support',
    members: [me._id],
    name,
    profile_picture: supporter.profile_picture,
    about,
  });

/** A player's chats, those between two and with the support from their first message on. */
const listedChannels = (state: State, userId: string): StoredChannel[] =>
  Object.values(state.channels).filter(
    (channel) =>
      membersOf(state, channel).includes(userId) &&
      (channel.game ||
        channel.club ||
        (state.messages[channel._id] ?? []).some(({ wasNeverThere }) => !wasNeverThere)),
  );

/**
 * Takes the end of the list as the newest, so whatever is put into a list later must keep it in
 * order of time.
 */
const lastTime = (state: State, { _id }: StoredChannel) => state.messages[_id]?.at(-1)?.created_at ?? '';

/**
 * Turns a stored channel into what the app shows. The last message is taken even if it was
 * deleted, with its flag, so that last_message_time agrees with the order of the list of chats.
 * The two players are given as admins for a solo chat alone.
 */
const channelRecord = (state: State, channel: StoredChannel): Channel => {
  const { _id, type, name, profile_picture } = channel;
  const game = state.games[channel.game ?? ''];
  const club = state.clubs[channel.club ?? ''];
  const last = state.messages[_id]?.at(-1);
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
      author: authorOf(state, last.author),
      type: last.type,
      message: last.is_deleted ? '' : last.message,
      is_deleted: last.is_deleted,
    },
    last_message_time: last?.created_at,
  };
};

/**
 * Counts messages of others that are later than the player's mark and not deleted. A message at
 * exactly the time of the mark is read: with a mark of 12:00:00.002, those at .001 and .002 do not
 * count, one at 12:00:01 does. The channel must exist, or reading its marks throws.
 */
const unreadMessages = (state: State, channelId: string, userId: string) => {
  const readAt = state.channels[channelId].read[userId] ?? '';
  return (state.messages[channelId] ?? []).filter(
    ({ author, created_at, is_deleted }) => author !== userId && created_at > readAt && !is_deleted,
  ).length;
};

/**
 * The gate for reading, sending and marking as read. Members are worked out at each call, so
 * whoever has left the game or club is refused from then on.
 */
const ownChannel = ({ state, me }: Call, channelId: string): StoredChannel => {
  const channel = found(state.channels[channelId], 'chat');
  if (!membersOf(state, channel).includes(me._id)) throw new Refusal('This chat is not open to you.', 403);
  return channel;
};

/** Newest first: the newest ones, or those before the one that the app names. */
const messagePage = (call: Call, channelId: string, before?: string): ChatMessage[] => {
  const { _id } = ownChannel(call, channelId);
  const messages = call.state.messages[_id] ?? [];
  // The end is exclusive, so the named message is not sent twice. An unknown id gives -1, which
  // becomes an empty page below and not the newest one. The search runs over deleted messages too,
  // so one deleted since still works as a mark.
  const end =
    before === undefined ? messages.length : messages.findIndex((message) => message._id === before);
  // Deleted messages go before the page is cut, or they would use up places in it. The limit is
  // kept between 1 and 100; a 0 would make slice(-0) return the whole list. Of messages 0 to 24
  // before number 5, this leaves 0 to 4 and returns them as 4 to 0.
  return messages
    .slice(0, Math.max(0, end))
    .filter(({ is_deleted }) => !is_deleted)
    .slice(-Math.max(1, Math.min(100, count(call.body.limit, pageSize))))
    .map((message) => messageRecord(call.state, _id, message))
    .reverse();
};

/**
 * Spreads the stored message, so a field added to StoredMessage goes out to the app as well unless
 * it is taken out here.
 */
const messageRecord = (state: State, channel: string, message: StoredMessage): ChatMessage => ({
  ...message,
  channel,
  author: authorOf(state, message.author),
  _v: 0,
});

interface SentMessage {
  channel: StoredChannel;
  message: string;
  /**
   * The id that the app gave it, by which a repeat is recognised. It is compared within one chat
   * and one author; without it, each sending is stored anew.
   */
  messageId?: string;
  /** Its author has deleted it without knowing whether it had arrived. */
  isDeleted: boolean;
}

/**
 * Checks without changing any state, which is what lets the endpoint look at a whole batch before
 * storing it.
 */
const readMessage = (call: Call, sent: Record<string, unknown>): SentMessage => {
  const message = keptText(sent.message, longestMessage);
  if (!message) throw new Refusal('This message is empty.');
  const channel = ownChannel(call, text(sent.channel));
  // Stops new messages only; reading the chat does not go through this check.
  if (isClosed(call.state, channel)) throw new Refusal('This club was deleted.', 403);
  return {
    channel,
    message,
    messageId: text(sent.messageId) || undefined,
    isDeleted: sent.is_deleted === true,
  };
};

/** Stores what a player has sent. The app sends again whatever it hears nothing of: that is stored once. */
const takeMessage = (call: Call, sent: SentMessage): ChatMessage => {
  const { state, me } = call;
  const { channel, message, messageId, isDeleted } = sent;
  const { _id } = channel;
  // Goes from the newest back, as a repeat mostly follows soon after the first try.
  const held =
    messageId &&
    state.messages[_id]?.findLast((other) => other.author === me._id && other.messageId === messageId);
  // A repeat ends here, so it is not pushed again and gets no second answer from the support. If
  // the stored one was deleted meanwhile, nobody is told and it stays deleted.
  if (held) {
    if (isDeleted) deleteMessage(call, _id, held);
    else if (!held.is_deleted) tellMessage(call, _id, held, [me._id]);
    return messageRecord(state, _id, held);
  }
  // Unknown but already deleted: a marker is kept, so that the message itself, if it comes later,
  // is found above as held and not shown.
  if (isDeleted) return messageRecord(state, _id, rememberDeleted(call, sent));
  const stored = addMessage(call, _id, { type: 'text', message, messageId, author: me._id });
  pushMessage(call, channel, stored);
  // Comes after the player's message is stored and pushed, so the answer stands below it in the
  // chat.
  if (channel.type === 'support') answerAsSupport(call, channel);
  return messageRecord(state, _id, stored);
};

/** It may still be on its way. First in the chat, it is nobody's newest message. */
const rememberDeleted = (
  { state, me, now }: Call,
  { channel: { _id }, message, messageId }: SentMessage,
): StoredMessage => {
  const sent = { type: 'text', message, messageId, author: me._id, created_at: now.toISOString() } as const;
  // is_deleted keeps it out of pages and unread counts, wasNeverThere keeps a chat from being
  // listed because of it.
  const deleted = { _id: newId('message'), ...sent, is_deleted: true, wasNeverThere: true } as const;
  state.messages[_id] = [deleted, ...(state.messages[_id] ?? [])];
  return deleted;
};

const answerAsSupport = (call: Call, channel: StoredChannel) => {
  // Has to be worked out before the answer is added, which would itself count as one. The long
  // text thus comes once per chat, the short one after each later message.
  const isFirst = !call.state.messages[channel._id].some(({ author }) => author === supporter._id);
  const message = isFirst
    ? 'Thank you for writing to us. Somebody from our team will look into it and get back to you here.'
    : 'Got it, we have added this to your request.';
  pushMessage(call, channel, addMessage(call, channel._id, { type: 'text', message, author: supporter._id }));
};

/** Tells all but the author, who may have put the app away. */
const pushMessage = (call: Call, channel: StoredChannel, { author, message }: StoredMessage) => {
  const { state } = call;
  const { handle, name, profile_picture } = authorOf(state, author);
  const game = state.games[channel.game ?? ''];
  const club = state.clubs[channel.club ?? ''];
  const { _id } = channel;
  // What the app needs to open the chat from the notification. All four are built each time though
  // one is used, so game and club must allow for being absent.
  const kinds = {
    solo: { channel: _id, admins: JSON.stringify(summariesOf(state, channel.members)), profile_picture },
    support: { channel: JSON.stringify(channelRecord(state, channel)), profile_picture },
    game: { channel: _id, game: game?._id, profile_picture: game?.image ?? '' },
    club: { channel: _id, club: club?._id, profile_picture: club?.display_picture },
  };
  const route = `${channel.type}_chat` as const;
  // The support is no member, so its answers go to the player, while a player's own message to the
  // support is pushed to nobody.
  for (const member of playersOf(state, membersOf(state, channel)))
    if (member._id !== author)
      push(call, member._id, {
        title: game?.name ?? club?.name,
        message: `${handle || name}: ${message}`,
        data: { notif_type: route, route, ...kinds[channel.type] },
      });
};

import type { Channel, ChannelListPage, IncomingChatMessage } from './records';
import { daysFromToday, india, type Time } from './time';

type Viewer = { _id: string };

/**
 * The list after a message has arrived: its channel on top, with the message as preview.
 * Empty when the list does not hold the channel and has to be loaded again.
 */
export const modifyChannel = (
  channels: Channel[],
  message: Omit<IncomingChatMessage, 'messageId' | 'profile_picture'>,
  viewer: Viewer,
  openChannelId: string,
): Channel[] => {
  const channel = channels.find(({ _id }) => _id === message.channel);
  if (!channel) return [];
  // A message may come twice.
  const { last_message_time: shown } = channel;
  if (shown && india(message.created_at).valueOf() <= india(shown).valueOf()) return channels;

  const unread = (channel.counter ?? 0) + (message.author === viewer._id ? 0 : 1);
  const updated: Channel = {
    ...channel,
    counter: channel._id === openChannelId ? 0 : unread,
    last_message_time: message.created_at,
    last_message: {
      _id: message._id,
      author: { _id: message.author, name: message.name, handle: message.handle },
      type: message.type,
      message: message.message,
    },
  };
  return [updated, ...channels.filter((other) => other !== channel)];
};

/**
 * What was read, with the messages laid over it that have arrived since the question: what the answer holds already counts
 * once. A chat that it doesn't reach stands as it does `now`.
 */
export const withArrived = (
  read: Channel[],
  now: Channel[],
  arrived: IncomingChatMessage[],
  viewer: Viewer,
  isSeen: (message: IncomingChatMessage) => boolean,
): Channel[] => {
  const reached = new Set(read.map(({ _id }) => _id));
  const others = now.filter(({ _id }) => !reached.has(_id) && arrived.some(({ channel }) => channel === _id));
  let channels = [...read, ...others];
  for (const message of arrived) {
    const moved = modifyChannel(channels, message, viewer, isSeen(message) ? message.channel : '');
    if (moved.length > 0) channels = moved;
  }
  return channels.sort((one, other) => (timeOf(one) < timeOf(other) ? 1 : -1));
};

const timeOf = ({ last_message_time = '' }: Channel) => last_message_time;

/** Sets the unread messages of a fetched page; a channel without an entry has none. */
export const addUnreadMsg = (channels: Channel[], unread: ChannelListPage['unread']): Channel[] => {
  const counts = new Map(unread.map(({ channel, messages }) => [channel, messages]));
  return channels.map((channel) => ({ ...channel, counter: counts.get(channel._id) ?? 0 }));
};

/** The list after the player has opened one channel. */
export const msgZero = (channels: Channel[], channelId: string): Channel[] =>
  channels.map((channel) => (channel._id === channelId ? { ...channel, counter: 0 } : channel));

/** Whether the player has seen all of a channel up to this time. */
export const wasSeen = ({ last_message_time = '' }: Channel, seenUntil?: string): boolean =>
  seenUntil !== undefined && last_message_time <= seenUntil;

/** The preview of a channel's last message. */
export const showLastMessage = (
  { last_message: last }: Pick<Channel, 'last_message'>,
  viewer: Viewer,
): string => {
  if (!last) return '';
  if (last.type === 'system_message') return last.message;
  if (last.author._id === viewer._id) return `You: ${last.message}`;
  return `${last.author.handle || last.author.name.split(' ')[0]}: ${last.message}`;
};

/** The clock time of today's messages, the date of earlier ones. */
export const isTimePast = (time: Time, now: Time): string =>
  india(time).format(daysFromToday(time, now) < 0 ? 'Do MMM' : 'hh:mm a');

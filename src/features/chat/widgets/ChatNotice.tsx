import { use } from 'react';
import { bookingHost, isNoShow, isSplit } from '@/domain/games';
import type { ChatMessage, NoticeType } from '@/domain/records';
import { getPendingBookingDetails } from '@/features/booking/actions';
import { openSplitCart } from '@/features/games/openSplitCart';
import { bottomAction, canBook } from '@/features/games/rules';
import { useAppDispatch, useAppSelector, useUserId } from '@/store/hooks';
import { View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { ChatGame } from './ChatGame';
import { openProfile } from './Message';
import { MvpLeaderBoard } from './MvpLeaderBoard';
import { ChatBanner, MvpPollCard } from './MvpNotice';
import { NoticeCard } from './NoticeCard';
import { SystemMessage } from './SystemMessage';

/** What the backend tells in a chat: a card where there is something to look at or to do, else a line. */
export const ChatNotice = ({ message }: { message: ChatMessage }) => {
  const { type, message_type } = message;
  if (type === 'mvp_poll') return <ChatBanner />;
  if (type === 'mvp_delare') return <MvpLeaderBoard />;
  switch (message_type) {
    case 'split_bill':
      return <SplitBillMessage message={message} />;
    case 'mvp_open':
    case 'mvp_closed':
    case 'no_mvp':
      return <MvpPollCard message={message} />;
    case 'mvp_vote':
      return <VoteLine message={message} />;
    default:
      return statusCards[message_type ?? 'joined'] ? (
        <StatusMessage message={message} />
      ) : (
        <Line message={message} />
      );
  }
};

const SplitBillMessage = ({ message: { message } }: { message: ChatMessage }) => {
  const { game, split, splitFailure, votes } = use(ChatGame);
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const owes = useAsOfNow((now) => {
    if (!game) return false;
    // Nobody knows who owes what. The cart reads it anew.
    if (isSplit(game) && !split && splitFailure)
      return bookingHost(game)?._id !== userId && !isNoShow(game, userId);
    return bottomAction({ game, split, votes, userId, now }) === 'pay';
  });
  const pay = {
    text: 'Pay',
    color: '#9B7BEA',
    background: '#171021',
    onPress: () => game && dispatch(openSplitCart(game)),
  };
  return (
    <NoticeCard
      icon="split_bill"
      text={owes ? message : 'The host has split the bill.'}
      frame="#2E1F40"
      button={owes ? pay : undefined}
    />
  );
};

const statusCards: Partial<Record<NoticeType, { icon: string; frame: string }>> = {
  game_edited: { icon: 'game_edited', frame: 'rgba(66, 74, 93, 1)' },
  cancellation: { icon: 'cancelled_yellow', frame: '#503927' },
  vm_cancellation: { icon: 'cancelled_red', frame: '#4D2A2C' },
  game_booked: { icon: 'game_booked', frame: '#1E3A22' },
  game_bookedout: { icon: 'cancelled_red', frame: '#4D2A2C' },
  slot_available: { icon: 'slot_available', frame: '#273349' },
  game_expired: { icon: 'expired_clock', frame: '#424A5D' },
};

const StatusMessage = ({ message: { message, message_type } }: { message: ChatMessage }) => {
  const { game } = use(ChatGame);
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const card = statusCards[message_type ?? 'game_edited'];
  const isFree = useAsOfNow(
    (now) => message_type === 'slot_available' && game && canBook({ game, userId, now }),
  );
  const book = {
    text: 'Book',
    color: '#518CF0',
    background: 'transparent',
    onPress: () => game && dispatch(getPendingBookingDetails(game)),
  };
  return card && <NoticeCard {...card} text={message} button={isFree ? book : undefined} />;
};

const VoteLine = ({ message: { _id, message } }: { message: ChatMessage }) => (
  <View>
    <SystemMessage text_message={message} color="#CD9F49" borderColor="#3a2f21" backgroundColor="#1B150C" />
    {use(ChatGame).leaderboardUnder === _id && <MvpLeaderBoard />}
  </View>
);

const amber = { color: '#A38039', borderColor: '#3a2f21' };

const Line = ({ message: { message, message_type, author } }: { message: ChatMessage }) => {
  const handle = useAppSelector(({ loginReducer }) => loginReducer.user.handle);
  const isRemoval = message_type === 'kick_player';
  const isOwn = !isRemoval && message.split(' ')[0] === handle;
  const hasProfile = !isOwn && (message_type === 'joined' || message_type === 'left_the_game');
  return (
    <SystemMessage
      text_message={message}
      coloredText={isOwn ? 'You' : undefined}
      {...((isRemoval || message_type === 'left_the_game') && amber)}
      onPress={hasProfile ? () => openProfile(author._id) : undefined}
    />
  );
};

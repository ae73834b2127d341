import { isSplitKnown } from '@/domain/games';
import { gameOfChannel } from '@/store/actions/games';
import { useAppSelector, useUser } from '@/store/hooks';
import { tellsOfRemoval } from '../rules';
import { useRoom } from '../useRoom';
import { ChatGame } from './ChatGame';
import { ChatThread } from './ChatThread';

interface GroupChatProps {
  channelId: string;
  /** Whether it is the tab in front. Only then do its messages count as read. */
  isShown: boolean;
  /** It can only be read any more. */
  isClosed?: boolean;
  /** Something has happened to the game or club, or may have while the connection was lost. */
  onChange?: () => void;
  /** The player is not in it any more. */
  onRemoved: () => void;
}

/** The chat of a game or a club, as a tab of its page. */
export const GroupChat = ({ channelId, isShown, isClosed = false, onChange, onRemoved }: GroupChatProps) => {
  const user = useUser();
  const game = useAppSelector(({ gameReducer }) => gameOfChannel(gameReducer.games, channelId));
  const room = useRoom(channelId, {
    isShown,
    onNotice: (notice) => {
      if (notice && tellsOfRemoval(notice, user.handle)) onRemoved();
      else onChange?.();
    },
    onRefused: onRemoved,
  });

  const split = game?.game && isSplitKnown(game.game, game.split) ? game.split : undefined;
  const leaderboardUnder = room.arrived.filter(({ message_type }) => message_type === 'mvp_vote').at(-1)?._id;
  return (
    <ChatGame value={{ ...game, split, leaderboardUnder }}>
      <ChatThread room={room} send={isClosed ? undefined : room.send} userId={user._id} isGroup />
    </ChatGame>
  );
};

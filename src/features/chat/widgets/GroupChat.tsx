import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { gameOfChannel } from '@/features/games/actions';
import { back } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { tellsOfRemoval } from '../rules';
import { useRoom } from '../useRoom';
import { ChatGame } from './ChatGame';
import { ChatThread } from './ChatThread';

interface GroupChatProps {
  channelId: string;
  /** Whether it is the tab in front. Only then do its messages count as read. */
  isShown: boolean;
  /**
   * Reads the game or club anew: something has happened to it, or may have while the connection was lost. The page
   * closes by itself when the player was removed.
   */
  onChange: () => void;
  /** Where more than the page closes then. */
  onRemoved?: () => void;
}

/** The chat of a game or a club, as a tab of its page. */
export const GroupChat = ({ channelId, isShown, onChange, onRemoved }: GroupChatProps) => {
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
  const game = useAppSelector(({ gameReducer }) => gameOfChannel(gameReducer.games, channelId));
  const isFocused = useIsFocused();
  const [isRemoved, setRemoved] = useState(false);

  // Not before the player is back on this page.
  useEffect(() => {
    if (isRemoved && isFocused) back();
  }, [isRemoved, isFocused]);

  const leave = () => (onRemoved ? onRemoved() : setRemoved(true));

  const room = useRoom(channelId, {
    isShown,
    onNotice: (notice) => {
      if (notice && tellsOfRemoval(notice, user.handle)) leave();
      else onChange();
    },
    onRefused: leave,
  });

  const leaderboardUnder = room.arrived.filter(({ message_type }) => message_type === 'mvp_vote').at(-1)?._id;
  return (
    <ChatGame value={{ ...game, leaderboardUnder }}>
      <ChatThread room={room} send={room.send} userId={user._id} showNames />
    </ChatGame>
  );
};

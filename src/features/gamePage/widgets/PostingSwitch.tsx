import { isAmong, isHost } from '@/domain/games';
import type { Game } from '@/domain/records';
import { giveShoutoutToGame } from '@/features/games/pageActions';
import { useAppDispatch } from '@/store/hooks';
import { Colors, Text } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { IconCheckBox } from './IconCheckBox';

interface PostingSwitchProps {
  game: Game;
  userId: string;
  /** Moves ahead of the reply. */
  isShoutoutGiven?: boolean;
  /** A host is asked before the game goes on the feed or off it. */
  onAsk: () => void;
  reset: unknown;
}

/** Hosts put their game on the feed; the others recommend it. */
export const PostingSwitch = ({ game, userId, isShoutoutGiven, onAsk, reset }: PostingSwitchProps) => {
  const dispatch = useAppDispatch();
  const { isBusy, run } = useTask();
  const hasGiven = isShoutoutGiven ?? isAmong(game.feed_data?.shoutouts, userId);
  return (
    <>
      {isHost(game, userId) ? (
        <IconCheckBox icon="Lumo" text="Post on Lumo" value={game.feed} onChange={onAsk} reset={reset} />
      ) : (
        <IconCheckBox
          icon="Shoutout"
          text="Give a shoutout"
          value={hasGiven}
          onChange={() => run(() => dispatch(giveShoutoutToGame(game, !hasGiven)))}
          // A drag that came while the last press was under way moves the knob for nothing.
          reset={isBusy}
        />
      )}
      <Text mt={12} fs={14} lh={20} c={Colors.WHITE_2_5}>
        Share this game across Zendaro and get players to join.
      </Text>
    </>
  );
};

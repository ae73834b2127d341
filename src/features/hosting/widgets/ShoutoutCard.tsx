import type { Game } from '@/domain/records';
import { giveShoutoutToGame } from '@/features/games/pageActions';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch } from '@/store/hooks';
import { useTask } from '@/ui/useTask';
import { SwitchCard } from './SwitchCard';

interface ShoutoutCardProps {
  game: Game;
  postId: string;
  isGiven: boolean;
}

/** Lets a player recommend somebody else's game. */
export const ShoutoutCard = ({ game, postId, isGiven }: ShoutoutCardProps) => {
  const dispatch = useAppDispatch();
  const { isBusy, run } = useTask();

  const toggle = () =>
    run(async () => {
      const answer = await dispatch(giveShoutoutToGame(game, !isGiven, postId));
      if (answer.ok && !isGiven)
        dispatch(storeMixPanelEvent('Shoutout Given ', { 'Game name': game.name, From: 'Share Sheet' }));
      return answer;
    });

  return (
    <SwitchCard
      icon="Shoutout"
      title="Give a shoutout"
      text="Spread the word by sharing this game with all your followers."
      value={isGiven}
      onChange={toggle}
      type
      // A drag that came while the last press was under way moves the knob for nothing.
      toggleVisible={isBusy}
    />
  );
};

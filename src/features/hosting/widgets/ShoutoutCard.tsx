import type { Game } from '@/domain/records';
import { say } from '@/platform/shortMessage';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { removeshoutOutToInvite, shoutOutToInvite } from '@/store/actions/feedPosts';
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
      const change = isGiven ? removeshoutOutToInvite : shoutOutToInvite;
      const answer = await dispatch(change(postId, game.channel, game._id));
      if (!answer.ok) say(answer.message);
      else if (!isGiven)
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

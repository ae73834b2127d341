import { useState } from 'react';
import type { Game } from '@/domain/records';
import { say } from '@/platform/shortMessage';
import { createPostonLumo, removePostonLumo } from '@/store/actions/feedPosts';
import { loadToast } from '@/store/actions/toasts';
import { useAppDispatch } from '@/store/hooks';
import { ModalComponent } from '@/ui/ModalComponent';
import { useTask } from '@/ui/useTask';
import { SwitchCard } from './SwitchCard';

interface PostLumoProps {
  game: Game;
  userId: string;
}

/** Lets a host show the game to everybody, or take it off the feed. */
export const PostLumo = ({ game, userId }: PostLumoProps) => {
  const dispatch = useAppDispatch();
  const [isAsking, setAsking] = useState(false);
  // While the dialog slides away it keeps its words, although the game has changed already.
  const [asked, setAsked] = useState(game.feed);
  const { run } = useTask();
  const close = () => setAsking(false);

  const ask = () => {
    dispatch(loadToast(false));
    setAsked(game.feed);
    setAsking(true);
  };
  const proceed = () => {
    close();
    run(async () => {
      const answer = await dispatch(
        asked
          ? removePostonLumo({ game: game._id, feed: false })
          : createPostonLumo({
              game: game._id,
              posted_by: userId,
              booking_date: game.booking_date,
              game_status: game.booking_status,
            }),
      );
      if (!answer.ok) say(answer.message);
      return answer;
    });
  };

  return (
    <>
      <SwitchCard
        icon="sport_active"
        title="Post on Lumo"
        text="Share this game across Zendaro and get players to join."
        value={game.feed}
        onChange={ask}
        type
        modalVisible={isAsking}
      />
      <ModalComponent
        valid={isAsking}
        {...(asked ? removal : posting)}
        button_text_1="Cancel"
        cancel={close}
        continue={proceed}
        onBackPress={close}
      />
    </>
  );
};

const posting = {
  heading: 'Post on Lumo?',
  body_1: 'Players across Zendaro will be able to pay their share and join your game.',
  button_text_2: 'Post',
};
const removal = {
  heading: 'Remove from Lumo?',
  body_1: 'Your game will no longer show up on the feed.',
  button_text_2: 'Remove',
};

import { useState } from 'react';
import type { Game } from '@/domain/records';
import { loadToast } from '@/store/actions/toasts';
import { useAppDispatch } from '@/store/hooks';
import { ModalComponent } from '@/ui/ModalComponent';
import { SwitchCard } from './SwitchCard';

interface PostLumoProps {
  game: Game;
  onChange: (isPosted: boolean) => void;
}

/** Lets a host show the game to everybody, or take it off the feed. */
export const PostLumo = ({ game, onChange }: PostLumoProps) => {
  const dispatch = useAppDispatch();
  const [isAsking, setAsking] = useState(false);
  // While the dialog slides away it keeps its words, although the game has changed already.
  const [asked, setAsked] = useState(game.feed);
  const close = () => setAsking(false);

  const ask = () => {
    dispatch(loadToast(false));
    setAsked(game.feed);
    setAsking(true);
  };
  const proceed = () => {
    close();
    onChange(!asked);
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

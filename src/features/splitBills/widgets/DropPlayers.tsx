import type { Game } from '@/domain/records';
import { push } from '@/platform/navigation';
import { ModalComponent } from '@/ui/ModalComponent';
import { purple } from '@/ui/moneyText';

interface DropPlayersProps {
  isOpen: boolean;
  game: Game;
  /** How many share the bill, and the part of each. */
  players: number;
  share: number;
  onClose: () => void;
}

/** Waits for a use. Leads to where the host picks who shares no part of the bill. */
export const DropPlayers = ({ isOpen, game, players, share, onClose }: DropPlayersProps) => {
  const dropped = game.users.length - players;
  return (
    <ModalComponent
      valid={isOpen}
      heading="Pick players to drop from the bill"
      body_1={
        dropped === 1
          ? "Who is the player who's not going to split the bill?"
          : `Who are the ${dropped} players who are not going to split the bill?`
      }
      button_text_1="Cancel"
      button_text_2="Confirm"
      colors={purple}
      cancel={onClose}
      continue={() => {
        onClose();
        push('InitiatePlayer', { gameId: game._id, split: players, splitup_amount: share });
      }}
      onBackPress={onClose}
    />
  );
};

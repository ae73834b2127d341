import { EmptyComponent } from '@/ui/EmptyComponent';

/** In place of a game that is over, called off or gone. */
export const GameInvalidView = () => (
  <EmptyComponent
    icon="invalid_game"
    text="Game invalid"
    subtext="This game is no longer available for you to join."
  />
);

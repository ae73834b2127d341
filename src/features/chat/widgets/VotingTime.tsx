import type { Game } from '@/domain/records';
import { timeToVote } from '@/domain/votes';
import { Colors, Text } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';

/** How long the players can still vote. */
export const VotingTime = ({ game }: { game: Game }) => {
  const left = useAsOfNow((now) => (game.voting === 'open' ? timeToVote(game, now) : undefined));
  return (
    <Text mt={10} ta="center" fs={14} lh={20} c={Colors.WHITE_WHITE_3}>
      {left ? 'Voting ends in ' : 'Voting has ended.'}
      <Text ff="Nexa-Bold" fs={14} lh={20} c="#FFBE43">
        {left}
      </Text>
    </Text>
  );
};

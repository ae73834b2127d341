import { StyleSheet } from 'react-native';
import type { ListedGame } from '@/domain/records';
import { GameListCard } from '@/features/joining/widgets/GameListCard';
import { push } from '@/platform/navigation';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** A game in which the player was voted the best, with the votes for them. */
export const MvpWonGameCard = ({ game }: { game: ListedGame }) => (
  <GameListCard item={game} silent open={() => push('MvpResults', { gameId: game._id })}>
    <View row center h={32} style={{ gap: 8 }}>
      <Text style={styles.votes}>{`${game.votes ?? 0}/${game.users.length} Votes`}</Text>
      <Picture name="front-button-white" width={13} tint={Colors.BLUE_BLUE_1} />
    </View>
  </GameListCard>
);

const styles = StyleSheet.create({
  votes: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 21, color: Colors.BLUE_BLUE_1 },
});

import { use } from 'react';
import { StyleSheet } from 'react-native';
import { isNoShow } from '@/domain/games';
import type { ChatMessage } from '@/domain/records';
import { canVote, votedFor, winnersOf } from '@/domain/votes';
import { push } from '@/platform/navigation';
import { useUserId } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { ChatGame } from './ChatGame';
import { NoticeCard } from './NoticeCard';
import { VotingTime } from './VotingTime';

const gold = 'rgba(58, 47, 33, 1)';
const grey = 'rgba(66, 74, 93, 1)';

/** The vote for the best player begins. */
export const ChatBanner = () => (
  <MvpCard icon="crown_coin" text="Game completed! Vote for the best player of the game." />
);

/** The vote for the best player, from its opening to its winner. */
export const MvpPollCard = ({ message: { message, message_type } }: { message: ChatMessage }) => {
  const { game } = use(ChatGame);
  if (message_type === 'no_mvp') return <NoticeCard icon="no_mvp" text={message} frame={grey} />;
  if (message_type === 'mvp_closed')
    return (
      <NoticeCard icon="mvp_icon_1" text={message} frame={gold}>
        <Winner />
      </NoticeCard>
    );
  return game?.voting === 'open' ? <MvpCard icon="mvp_icon_1" text={message} /> : null;
};

const MvpCard = ({ icon, text }: { icon: string; text: string }) => {
  const { game, votes } = use(ChatGame);
  const userId = useUserId();
  const hasVote = useAsOfNow((now) => game !== undefined && canVote(game, userId, now));
  if (!game) return <NoticeCard icon={icon} text={text} frame={gold} />;

  if (hasVote && votes && votedFor(votes, userId))
    return (
      <NoticeCard icon="no_mvp" text="MVP voting in progress . . ." frame="#434856">
        <VotingTime game={game} />
      </NoticeCard>
    );
  const pick = {
    text: 'Pick an MVP',
    color: '#CD9F49',
    background: '#1B150C',
    onPress: () => push('PickMvp', { gameId: game._id }),
  };
  return (
    <NoticeCard icon={icon} text={text} frame={gold} button={hasVote ? pick : undefined}>
      <VotingTime game={game} />
    </NoticeCard>
  );
};

const Winner = () => {
  const { game } = use(ChatGame);
  const userId = useUserId();
  const [winner] = game ? winnersOf(game) : [];
  if (!game || !winner) return null;
  const open = () => push('MvpStandings', { gameId: game._id });
  return (
    <View
      center
      onPress={isNoShow(game, userId) ? undefined : open}
      testID={`mvp-${winner.handle}`}
      style={styles.winner}
    >
      <Text ff="Nexa-Bold" fs={18} lh={25} c={Colors.WHITE_WHITE_1}>
        Congratulations!
      </Text>
      <View center w={156} h={120}>
        <View style={styles.glow}>
          <Picture name="mvp_shadow" width={156} />
        </View>
        <Picture name="mvp_icon_1" width={27} />
        <View center style={styles.ring}>
          <CircularImage url={winner.profile_picture} size={54} defaultImage="empty_user_profile" />
        </View>
      </View>
      <Text numberOfLines={1} ff="Nexa-Bold" fs={16} lh={22} c="#CD9F49">
        {winner.handle}
      </Text>
    </View>
  );
};

const styles = StyleSheet.create({
  winner: {
    marginTop: 10,
    padding: 16,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: gold,
    borderRadius: 16,
    backgroundColor: '#14100A',
  },
  glow: { position: 'absolute', top: -16 },
  ring: { width: 64, height: 64, borderWidth: 2, borderColor: '#CD9F49', borderRadius: 32 },
});

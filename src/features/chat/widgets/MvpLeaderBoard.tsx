import { LinearGradient } from 'expo-linear-gradient';
import { use } from 'react';
import { StyleSheet } from 'react-native';
import { canVote, standingsOf, votedFor } from '@/domain/votes';
import { push } from '@/platform/navigation';
import { useUserId } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { Divider } from '@/ui/Divider';
import { gold } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { ChatGame } from './ChatGame';
import { VotingTime } from './VotingTime';

const shown = 2;

/** Who leads the vote for the best player of the game. */
export const MvpLeaderBoard = () => {
  const { game, votes } = use(ChatGame);
  const userId = useUserId();
  const hasVote = useAsOfNow((now) => game !== undefined && canVote(game, userId, now));
  if (!game) return null;

  const { _id: gameId } = game;
  const standings = votes ? standingsOf(game.users, votes) : [];
  const isAsked = votes !== undefined && hasVote && !votedFor(votes, userId);
  return (
    <View style={styles.card}>
      <LinearGradient colors={['#1E1F22', '#131416']} style={StyleSheet.absoluteFill} />
      <View row ai="center" mb={4} style={{ gap: 10 }}>
        <Picture name="mvp_icon_1" width={24} />
        <Text role="heading" ff="Nexa-Bold" fs={17} lh={24} c={Colors.WHITE_WHITE_1}>
          MVP Leaderboard
        </Text>
      </View>
      {standings.slice(0, shown).map(({ _id, handle, profilePicture, votes: { length } }) => (
        <View key={_id} row ai="center" mt={14} style={{ gap: 12 }}>
          <CircularImage url={profilePicture} size={46} defaultImage="empty_user_profile" />
          <View f={1}>
            <View row jc="space-between">
              <Text numberOfLines={1} fs={15} lh={20} c={Colors.WHITE_WHITE_1} style={{ flexShrink: 1 }}>
                {handle}
              </Text>
              <Text ff="Nexa-Bold" fs={15} lh={20} c={Colors.WHITE_WHITE_1}>
                {length}
              </Text>
            </View>
            <View mt={6} h={6} br={3} bg="#2E3336">
              <View h={6} br={3} bg="#CD9F49" w={`${Math.min(100, (100 * length) / game.users.length)}%`} />
            </View>
          </View>
        </View>
      ))}
      {standings.length > shown && (
        <View onPress={() => push('MvpStandings', { gameId })} testID="See all" style={styles.all}>
          <Text fs={14} lh={19} c={Colors.WHITE_WHITE_2}>
            See all
          </Text>
        </View>
      )}
      <Divider styles={{ marginTop: 18, marginBottom: isAsked ? 16 : 4 }} />
      {isAsked && (
        <PrimaryButton
          text="Pick your MVP"
          height={50}
          colors={gold}
          textstyles={{ color: Colors.WHITE_WHITE_1 }}
          onPress={() => push('PickMvp', { gameId })}
        />
      )}
      <VotingTime game={game} />
    </View>
  );
};

const styles = StyleSheet.create({
  card: {
    width: '86%',
    alignSelf: 'center',
    marginBottom: 18,
    padding: 16,
    overflow: 'hidden',
    borderRadius: 12,
  },
  all: {
    alignSelf: 'center',
    marginTop: 16,
    paddingHorizontal: 18,
    paddingVertical: 7,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 18,
  },
});

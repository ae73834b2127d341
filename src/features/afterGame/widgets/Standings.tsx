import { useState } from 'react';
import { StyleSheet } from 'react-native';
import type { Game, MvpVotes } from '@/domain/records';
import { standingsOf, type TalliedPlayer, winnersOf } from '@/domain/votes';
import { push } from '@/platform/navigation';
import { useUserId } from '@/store/hooks';
import { Divider } from '@/ui/Divider';
import { EmptyComponent } from '@/ui/EmptyComponent';
import { Picture } from '@/ui/Picture';
import { Colors, List, Text, View } from '@/ui/UiKit';
import { MvpPlayerItem } from './MvpPlayerItem';
import { MvpStandingItem, voteCapsule } from './MvpStandingItem';
import { VotersSheet } from './VotersSheet';

const notes: Partial<Record<Game['voting'], string>> = {
  closed: 'Voting has ended',
  no_mvp: 'Voting has ended and there was no MVP’s awarded for this game.',
};

/** Who has how many votes, and from whom. */
export const Standings = ({ game, votes }: { game: Game; votes: MvpVotes }) => {
  const userId = useUserId();
  const [shown, setShown] = useState<string>();
  const [winner] = winnersOf(game);
  // Of several with as many votes, nobody stands above the crown.
  const standings = standingsOf(game.users, votes).sort(
    (one, other) => Number(other._id === winner?._id) - Number(one._id === winner?._id),
  );
  const tally = standings.find(({ _id }) => _id === winner?._id);
  const note = notes[game.voting];
  if (standings.length === 0 && !winner && !note)
    return <EmptyComponent icon="no_mvp" text="No votes yet" subtext="They show up here as they come in." />;

  const drawPlayer = ({ item, index }: { item: TalliedPlayer; index: number }) => {
    const { _id, handle, name, profilePicture, votes: voters } = item;
    const count = `${voters.length} ${voters.length > 1 ? 'Votes' : 'Vote'}`;
    return (
      <View row ai="center" mb={20} style={{ gap: 12 }}>
        <MvpPlayerItem
          imageUrl={profilePicture}
          nickName={handle}
          name={name}
          left={
            <View center w={20}>
              {_id === winner?._id ? (
                <Picture name="mvp_icon_1" width={20} />
              ) : (
                <Text fs={16} lh={22} c={Colors.WHITE_WHITE_3}>
                  {index + 1}
                </Text>
              )}
            </View>
          }
          onPress={_id === userId ? undefined : () => push('UserProfile', { user_id: _id })}
          testID={`player-${handle}`}
        />
        <View
          onPress={() => setShown(_id)}
          testID={`votes for ${handle}`}
          aria-label={`${count} for ${handle}`}
          hitSlop={8}
        >
          <Text style={voteCapsule.capsule}>{count}</Text>
        </View>
      </View>
    );
  };

  return (
    <>
      <List
        data={standings}
        keyExtractor={({ _id }) => _id}
        renderItem={drawPlayer}
        headerComponent={
          winner && (
            <View ai="center" pt={64} mb={28}>
              <MvpStandingItem
                mvp
                showRibbon
                showWinnerBackground
                name={winner.handle}
                fullName={winner.name}
                imageUrl={tally?.profilePicture}
                votes={tally?.votes.length}
              />
              <Divider styles={{ marginTop: 56 }} />
            </View>
          )
        }
        footerComponent={
          note ? (
            <View as="center" style={styles.note}>
              <Text ta="center" fs={15} lh={22} c={Colors.WHITE_2_5}>
                {note}
              </Text>
            </View>
          ) : null
        }
        ccStyle={styles.list}
      />
      <VotersSheet player={standings.find(({ _id }) => _id === shown)} onClose={() => setShown(undefined)} />
    </>
  );
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 120 },
  note: {
    width: '80%',
    marginTop: 20,
    paddingHorizontal: 20,
    paddingVertical: 14,
    borderWidth: 1,
    borderColor: '#272A2E',
    borderRadius: 14,
  },
});

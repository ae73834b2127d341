/*
 * Lists the players and clubs that recommend a game or invite the player to it. Inviters arrive
 * with the route and need no request; shoutouts are fetched by the post's id. Both then take the
 * same path: repeats are dropped, and each giver is drawn as a player or a club.
 */
import type { Club } from '@/domain/records';
import { PlayersShimmer } from '@/features/joining/widgets/PlayersShimmer';
import { FollowRow } from '@/features/profiles/widgets/FollowRow';
import { back, useParams } from '@/platform/navigation';
import { CircularImage } from '@/ui/CircularImage';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Picture } from '@/ui/Picture';
import { playerItemStyles } from '@/ui/PlayerItem';
import { Colors, List, Text, Typo, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { getShoutouts } from './requests';
import { distinct, isPlayer } from './rules';

/** Who recommends a game, or who invites the player to it. */
const Shoutouts = () => {
  // With no `type` the page shows shoutouts.
  const { game: post, type = 'feed', inviters = [] } = useParams('Shoutouts');
  const isInvites = type === 'invites';
  // For invites the loader returns undefined instead of asking the server.
  const { data, failure, load } = useLoad(() => (isInvites ? undefined : getShoutouts(post._id)));
  const all = isInvites ? inviters : data?.shoutouts;
  // Undefined passes through while the shoutouts are loading, which keeps the shimmer up. An empty
  // array counts as loaded.
  const givers = all && distinct(all);

  const content = () => {
    if (failure) return <LoadFailed message={failure} onRetry={load} />;
    if (!givers) return <PlayersShimmer titled />;
    // The heading counts `givers`, after repeats are dropped, so its number matches the rows. A
    // giver without an id is keyed by name.
    return (
      <List
        data={givers}
        keyExtractor={(giver) => giver._id || giver.name}
        renderItem={({ item }) => (isPlayer(item) ? <FollowRow player={item} /> : <ClubRow club={item} />)}
        ccStyle={styles.list}
        headerComponent={
          <View row ai="center" mb={4} style={{ gap: 10 }}>
            <Picture name="Shoutout-on" width={20} />
            <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_3_TEXT_EXTRA_BOLD_16}>
              {`${givers.length} ${isInvites ? 'Invites' : givers.length === 1 ? 'Shoutout' : 'Shoutouts'}`}
            </Text>
          </View>
        }
      />
    );
  };

  // The game's name comes with the route, so the heading doesn't wait for the load.
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={post.game?.name ?? ''} onPress={() => back()} />
      {content()}
    </View>
  );
};

export default Shoutouts;

/**
 * Clubs get no follow button, and only the name and picture are needed. The styles are those of
 * player rows, so both kinds line up.
 */
const ClubRow = ({ club }: { club: Pick<Club, 'name' | 'display_picture'> }) => (
  <View row style={playerItemStyles.row}>
    <CircularImage url={club.display_picture} size={44} defaultImage="club_empty_profile" />
    <View f={1}>
      <Text numberOfLines={1} style={playerItemStyles.handle}>
        {club.name}
      </Text>
      <View row ai="center" style={playerItemStyles.line}>
        <Picture name="club_logo" width={16} />
        <Text style={playerItemStyles.name}>CLUB</Text>
      </View>
    </View>
  </View>
);

const styles = { list: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 48, gap: 28 } };

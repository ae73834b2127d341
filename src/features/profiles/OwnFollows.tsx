import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { followState } from '@/domain/follows';
import type { FollowListEntry } from '@/domain/records';
import { back, push, useParams } from '@/platform/navigation';
import { userFollower, userFollowing } from '@/store/actions/people';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Picture } from '@/ui/Picture';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, List, Loader, Text, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';

/** The player's own followers, or whom they follow, page by page. The labels beside them are no buttons. */
const OwnFollows = () => {
  const kind = useParams('Follow_Following')?.route_name ?? 'following';
  const dispatch = useAppDispatch();
  const { user, user_follower, user_following, everything_loaded } = useAppSelector(
    ({ loginReducer }) => loginReducer,
  );
  const players = kind === 'follower' ? user_follower : user_following;

  // Each time the next page.
  const { isLoading, failure, load } = useLoad(() =>
    dispatch((kind === 'follower' ? userFollower : userFollowing)(user._id, players.length)),
  );

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={`@${user.handle}`} onPress={() => back()} />
      {players.length === 0 && isLoading ? (
        <View ph={16} pt={24}>
          <SearchShimmer />
        </View>
      ) : players.length === 0 && failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <List
          data={players}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => <Row player={item} />}
          headerComponent={<FindContactsCard />}
          footerComponent={
            <View center h={100}>
              {isLoading && <Loader />}
              {failure ? <LoadFailed message={failure} onRetry={load} /> : null}
            </View>
          }
          ccStyle={styles.list}
          onEndReached={() => !everything_loaded && !isLoading && !failure && load()}
        />
      )}
    </View>
  );
};

const FindContactsCard = () => (
  <View onPress={() => push('PlayermightKnow')} testID="find-contacts">
    <LinearGradient colors={['#14294F', '#0E1830']} style={styles.card}>
      <View center style={styles.tile}>
        <Picture name="contacts" width={24} />
      </View>
      <View f={1}>
        <Text style={styles.title}>Search your contacts</Text>
        <Text fs={15} lh={21} c={Colors.WHITE_2_5}>
          Find your friends on Zendaro
        </Text>
      </View>
      <Picture name="white_arrow_icon" width={20} />
    </LinearGradient>
  </View>
);

const Row = ({ player }: { player: FollowListEntry }) => {
  const me = useUser();
  const { _id, handle, name, bio = '', profile_picture } = player;
  const isOnlyFollower = me.followers.includes(_id) && !me.following.includes(_id);
  return (
    <View row ai="center" style={styles.row}>
      <CircularImage url={profile_picture} size={44} defaultImage="empty_user_profile" />
      <View f={1}>
        <Text numberOfLines={1} style={styles.handle}>
          {handle}
        </Text>
        <Text numberOfLines={1} fs={15} lh={20} c={Colors.WHITE_WHITE_3}>
          {name}
        </Text>
        <Text numberOfLines={1} fs={14} lh={19} c={Colors.WHITE_WHITE_3}>
          {bio}
        </Text>
      </View>
      <Text style={[styles.pill, isOnlyFollower && styles.filled]}>{followState(me, _id, true)}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 20, gap: 24 },
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, padding: 16, borderRadius: 16 },
  tile: { width: 48, height: 48, borderRadius: 24, backgroundColor: 'rgba(81, 140, 240, 0.16)' },
  title: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  row: { gap: 14 },
  handle: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  pill: {
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 17,
    overflow: 'hidden',
    fontFamily: 'Nexa-Bold',
    fontSize: 14,
    lineHeight: 32,
    color: Colors.WHITE_WHITE_1,
  },
  filled: { paddingHorizontal: 20, backgroundColor: '#41474D' },
});

export default OwnFollows;

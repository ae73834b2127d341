import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { playerLink } from '@/domain/shareLinks';
import { back, push, useParams } from '@/platform/navigation';
import { share } from '@/platform/sharing';
import { otherUserProfile } from '@/store/actions/profiles';
import { useAppDispatch, useUser } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { Activities } from './widgets/Activities';
import { ProfileInfo } from './widgets/ProfileInfo';
import { ProfileShimmer } from './widgets/ProfileShimmer';
import { UserSports } from './widgets/UserSports';

/** An open profile that is used again for another player starts anew. */
const UserProfile = () => {
  const { user_id } = useParams('UserProfile');
  return <Profile key={user_id} user_id={user_id} />;
};

/** Another player's profile. A private one keeps a part for those who follow the player. */
const Profile = ({ user_id }: { user_id: string }) => {
  const dispatch = useAppDispatch();
  const me = useUser();
  const { data: loaded, failure, load } = useLoad(() => dispatch(otherUserProfile(user_id)));
  // One's own follows every change.
  const user = loaded && user_id === me._id ? me : loaded;
  const isFollowed = me.following.includes(user_id);
  const isOpen = user?.visibility === 'public' || isFollowed || user === me;

  // They have another number of followers then, and what a private player keeps from others was not sent.
  useEffect(() => {
    if (user) load();
  }, [isFollowed]);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent
        other_user={!failure || user !== undefined}
        heading="Vesk ID"
        user_page_loading={!user}
        onPress={() => back()}
        handleShare={() => share(playerLink(user_id))}
      />
      {user ? (
        <View scroll cStyle={{ paddingTop: 28, paddingBottom: 64, gap: 28 }}>
          <ProfileInfo
            user={user}
            handleEdit={() => push('AlterProfile')}
            handleClick={(type) =>
              push('Follow_Following_Route', { user_id, handle: user.handle, from: 'other_user', type })
            }
            handleGames={() => push('CommonGames', { user_id })}
          />
          <View>
            {user.sport_stats.length > 0 && <UserSports user={user} />}
            {isOpen ? <Activities user={user} /> : <PrivateNotice />}
          </View>
        </View>
      ) : failure ? (
        <LoadFailed message={failure} onRetry={load} />
      ) : (
        <ProfileShimmer />
      )}
    </View>
  );
};

const PrivateNotice = () => (
  <View row ai="center" mh={16} style={styles.notice}>
    <View center style={styles.lock}>
      <Picture name="lock" width={24} />
    </View>
    <View f={1}>
      <Text c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
        This account is private
      </Text>
      <Text mt={4} fs={15} lh={21} c={Colors.WHITE_WHITE_3}>
        {'Follow this Lumoie to see their clubs\n& activities'}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  notice: { gap: 16, padding: 16, borderRadius: 16, backgroundColor: '#121315' },
  lock: { width: 52, height: 52, borderRadius: 26, backgroundColor: '#202226' },
});

export default UserProfile;

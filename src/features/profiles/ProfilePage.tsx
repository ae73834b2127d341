import { useEffect, useState } from 'react';
import { back, push } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { appUpdateDetails } from '@/store/actions/installation';
import { myProfile } from '@/store/actions/profiles';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, View } from '@/ui/UiKit';
import { Activities } from './widgets/Activities';
import { ProfileInfo } from './widgets/ProfileInfo';
import { ProfileShimmer } from './widgets/ProfileShimmer';
import { UserSports } from './widgets/UserSports';

/** The player's own profile. Whatever changes it elsewhere shows here at once. */
const ProfilePage = () => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const coins = useAppSelector(({ userReducer }) => userReducer.user_coins);
  const [isLoading, setLoading] = useState(true);

  useEffect(() => {
    // What the device holds already shows when this fails, or takes long.
    Promise.race([dispatch(myProfile()), wait(5000)]).then(() => setLoading(false));
  }, []);

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent
        profile
        heading="Vesk ID"
        user_page_loading={isLoading}
        user_coins={coins}
        onPress={() => back()}
        navigateVesk={() => push('VeskCoin')}
        goToSettings={() => {
          dispatch(appUpdateDetails());
          push('Settings');
        }}
      />
      {isLoading ? (
        <ProfileShimmer />
      ) : (
        <View scroll animate f={1} delay={100} cStyle={{ paddingTop: 28, paddingBottom: 64, gap: 28 }}>
          <ProfileInfo
            user={user}
            handleEdit={() => push('AlterProfile')}
            handleClick={(type) =>
              push('Follow_Following_Route', {
                user_id: user._id,
                handle: user.handle,
                from: 'self_user',
                type,
              })
            }
          />
          <View>
            {user.sport_stats.length > 0 && (
              <UserSports user={user} handleNavigate={(sport) => push('SportStats', { sport })} />
            )}
            <Activities user={user} />
          </View>
        </View>
      )}
    </View>
  );
};

export default ProfilePage;

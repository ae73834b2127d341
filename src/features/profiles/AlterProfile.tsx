import { ActivityIndicator, StyleSheet } from 'react-native';
import { back, push } from '@/platform/navigation';
import { uploadProfilePicture } from '@/store/actions/account';
import { useAppDispatch, useUser } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import { usePhoto } from '@/ui/usePhoto';
import { useTask } from '@/ui/useTask';
import { AccountField } from './widgets/AccountField';
import { FavouriteSports } from './widgets/FavouriteSports';

/** What the player tells about themselves; each row opens the screen that changes it. */
const AlterProfile = () => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const { name, name_status, handle, email = '', profile_picture } = user;
  const bio = (user.bio ?? []).join(',');
  const { isBusy, failure, run } = useTask();
  const upload = (uri: string) => dispatch(uploadProfilePicture({ uri }));
  const { choose, photoDialog } = usePhoto('profile', (uri) => run(() => upload(uri)));
  const pickPhoto = () => run(() => choose(upload));

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Edit profile" onPress={() => back()} />
      <View scroll cStyle={styles.content}>
        <View ai="center">
          <View center isEcho onPress={pickPhoto} testID="profile-photo" style={styles.circle}>
            {isBusy ? (
              <ActivityIndicator color={Colors.WHITE_WHITE_1} testID="loader" />
            ) : (
              <CircularImage url={profile_picture} size={108} defaultImage="empty_user_profile" />
            )}
          </View>
          <View ph={16} pv={12} onPress={pickPhoto} testID="Change Profile Photo">
            <Text style={styles.link}>Change Profile Photo</Text>
          </View>
        </View>

        <AccountField
          label="FULL NAME"
          text={name_status ? name : 'Name'}
          onPress={() => push('EditProfile', { type: 'name' })}
        />
        <AccountField
          label="USERNAME"
          text={`@${handle}`}
          onPress={() => push('EditProfile', { type: 'username' })}
        />
        <AccountField
          label="BIO"
          text={bio || 'Enter bio'}
          muted={!bio}
          onPress={() => push('EditProfile', { type: 'bio' })}
        />
        <AccountField label="EMAIL" text={email} onPress={() => push('EmailUpdation')} />
        <FavouriteSports />
      </View>
      {photoDialog}
      {failure ? <ErrorBanner key={failure} text={failure} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 28, paddingBottom: 48, gap: 24 },
  circle: { width: 112, height: 112, borderRadius: 56, backgroundColor: '#202226' },
  link: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.BLUE_BLUE_1 },
});

export default AlterProfile;

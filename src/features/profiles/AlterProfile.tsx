import { ActivityIndicator, StyleSheet } from 'react-native';
import { back, push } from '@/platform/navigation';
import { uploadProfilePicture } from '@/store/actions/account';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Button } from '@/ui/Button';
import { CircularImage } from '@/ui/CircularImage';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import { usePhoto } from '@/ui/usePhoto';
import { useTask } from '@/ui/useTask';

/** What the player tells about themselves; each row opens the screen that changes it. */
const AlterProfile = () => {
  const dispatch = useAppDispatch();
  const user = useAppSelector(({ loginReducer }) => loginReducer.user);
  const { name, name_status, handle, email = '', profile_picture, fav_sports = [] } = user;
  const bio = (user.bio ?? []).join(',');
  const { choose, photoDialog } = usePhoto();
  const { isBusy, failure, run } = useTask();
  const pickPhoto = () => run(() => choose((uri) => dispatch(uploadProfilePicture({ uri }))));

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Edit profile" onPress={() => back()} />
      <View scroll cStyle={styles.content}>
        <View ai="center">
          <View center onPress={pickPhoto} testID="profile-photo" style={styles.circle}>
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

        <Row
          label="FULL NAME"
          text={name_status ? name : 'Name'}
          onPress={() => push('EditProfile', { type: 'name' })}
        />
        <Row label="USERNAME" text={`@${handle}`} onPress={() => push('EditProfile', { type: 'username' })} />
        <Row
          label="BIO"
          text={bio || 'Enter bio'}
          muted={!bio}
          onPress={() => push('EditProfile', { type: 'bio' })}
        />
        <Row label="EMAIL" text={email} onPress={() => push('EmailUpdation')} />
        <View>
          <Text style={styles.label}>PREFERRED SPORTS</Text>
          <View row ai="center" style={styles.sports}>
            {fav_sports.map((sport) => (
              <Text key={sport} style={styles.sport}>
                {sport}
              </Text>
            ))}
            <Button
              text={fav_sports.length > 0 ? 'Edit' : 'Select'}
              testID="preferred-sports"
              onPress={() => push('PreferredSports')}
            />
          </View>
        </View>
      </View>
      {photoDialog}
      {failure ? <ErrorBanner key={failure} text={failure} /> : null}
    </View>
  );
};

interface RowProps {
  label: string;
  text: string;
  muted?: boolean;
  onPress: () => void;
}

const Row = ({ label, text, muted, onPress }: RowProps) => (
  <View>
    <Text style={styles.label}>{label}</Text>
    <View onPress={onPress} testID={label} style={styles.box}>
      <Text fs={16} lh={22} c={muted ? Colors.WHITE_WHITE_3 : Colors.WHITE_WHITE_1}>
        {text}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingTop: 28, paddingBottom: 48, gap: 24 },
  circle: { width: 112, height: 112, borderRadius: 56, backgroundColor: '#202226' },
  link: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.BLUE_BLUE_1 },
  label: {
    marginBottom: 10,
    fontFamily: 'Nexa-Bold',
    fontSize: 13,
    lineHeight: 18,
    letterSpacing: 0.6,
    color: Colors.WHITE_WHITE_3,
  },
  box: {
    minHeight: 54,
    paddingHorizontal: 16,
    paddingVertical: 16,
    borderRadius: 12,
    backgroundColor: '#141619',
  },
  sports: { flexWrap: 'wrap', gap: 10 },
  sport: {
    paddingHorizontal: 14,
    borderRadius: 17,
    overflow: 'hidden',
    fontSize: 15,
    lineHeight: 34,
    color: Colors.WHITE_WHITE_2,
    backgroundColor: '#202226',
  },
});

export default AlterProfile;

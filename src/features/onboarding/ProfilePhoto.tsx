import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { settings } from '@/domain/settings';
import { modifyUser, uploadProfilePicture } from '@/store/actions/account';
import { Picture } from '@/ui/Picture';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { usePhoto } from '@/ui/usePhoto';
import { photoSet, photoSkipped } from './events';
import { useStep } from './useStep';
import { StepFrame } from './widgets/StepFrame';
import { WideNextButton } from './widgets/WideNextButton';

const next = 'SportsInterst';

const ProfilePhoto = () => {
  const { dispatch, user, saving, failure, run } = useStep();
  const [photo, setPhoto] = useState('');
  const [picking, setPicking] = useState(false);
  const { choose, photoDialog } = usePhoto();

  const upload = (uri: string) => {
    dispatch(photoSet());
    return dispatch(uploadProfilePicture({ uri }, next));
  };

  const skip = ({ registers }: { registers: boolean }) => {
    // Who comes back to this step may have a photo already.
    const profile_picture = user.profile_picture || settings.defaultAvatar;
    dispatch(photoSkipped(user.phone, profile_picture, { registers }));
    return dispatch(modifyUser(user._id, { profile_picture }, next));
  };

  const pick = () => {
    setPicking(true);
    return choose((uri) => {
      setPhoto(uri);
      return upload(uri);
    });
  };

  return (
    <StepFrame
      title="Set a profile photo!"
      text="Help people identify you on the court."
      error={failure}
      loading={saving}
      bottom={
        <>
          <WideNextButton
            quiet={picking}
            onPress={() => run(async () => (photo ? upload(photo) : skip({ registers: true })))}
          />
          <View
            center
            h={48}
            mt={6}
            onPress={() => run(() => skip({ registers: false }))}
            testID="maybe-later"
          >
            <Text style={styles.later}>Maybe later</Text>
          </View>
        </>
      }
    >
      <View ai="center" mt={44}>
        <View center onPress={() => run(pick)} testID="uploadButton" style={styles.circle}>
          {photo ? (
            <Image uri={photo} resizeMode="cover" style={styles.photo} />
          ) : (
            <Picture name="add-photo" width={44} />
          )}
        </View>
        <View
          ph={24}
          pv={14}
          mt={4}
          onPress={() => run(pick)}
          testID={photo ? 'uploadEditLink' : 'uploadTextButton'}
        >
          <Text style={styles.link}>{photo ? 'Edit' : 'Upload'}</Text>
        </View>
      </View>
      {photoDialog}
    </StepFrame>
  );
};

const styles = StyleSheet.create({
  circle: {
    width: 132,
    height: 132,
    borderWidth: 1,
    borderColor: 'rgba(81, 140, 240, 0.35)',
    borderRadius: 66,
    overflow: 'hidden',
    backgroundColor: 'rgba(46, 51, 54, 0.5)',
  },
  photo: { width: 130, height: 130, borderRadius: 65 },
  link: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.BLUE_BLUE_1 },
  later: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_2_5 },
});

export default ProfilePhoto;

import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { go } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { uploadProfilePicture } from '@/store/actions/account';
import { Picture } from '@/ui/Picture';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { usePhoto } from '@/ui/usePhoto';
import { skipPhoto } from './actions';
import { photoSet } from './events';
import { useStep } from './useStep';
import { StepFrame } from './widgets/StepFrame';
import { WideNextButton } from './widgets/WideNextButton';

const next = 'SportsInterst';

const ProfilePhoto = () => {
  const { dispatch, user, isBusy, failure, run } = useStep();
  const [photo, setPhoto] = useState('');
  const [picking, setPicking] = useState(false);
  /** A photo may take minutes: nobody has to wait for it. */
  const [isSending, setSending] = useState(false);
  const hasGoneOn = useRef(false);
  const { choose, photoDialog } = usePhoto('profile', (uri) => send(() => show(uri)));

  const upload = (uri: string) => {
    dispatch(photoSet());
    return dispatch(uploadProfilePicture({ uri }, next));
  };
  const show = (uri: string) => {
    setPhoto(uri);
    return upload(uri);
  };

  const send = (work: () => Promise<Answer<unknown> | undefined>) =>
    run(async () => {
      setSending(true);
      hasGoneOn.current = false;
      const answer = await work();
      if (!answer?.ok && hasGoneOn.current) dispatch(skipPhoto(user._id, { registers: false }));
      return answer;
    });

  const skip = ({ registers }: { registers: boolean }) =>
    run(() => {
      setSending(false);
      return dispatch(skipPhoto(user._id, { registers, next }));
    });

  const pick = () =>
    send(() => {
      setPicking(true);
      return choose(show);
    });

  const goOn = () => {
    if (!isBusy) return skip({ registers: false });
    hasGoneOn.current = true;
    go(next);
  };

  return (
    <StepFrame
      title="Set a profile photo!"
      text="Help people identify you on the court."
      error={failure}
      loading={isBusy && !isSending}
      bottom={
        <>
          <WideNextButton
            quiet={picking}
            onPress={() => (photo ? send(() => upload(photo)) : skip({ registers: true }))}
          />
          <View center h={48} mt={6} onPress={goOn} testID="maybe-later">
            <Text style={styles.later}>Maybe later</Text>
          </View>
        </>
      }
    >
      <View ai="center" mt={44}>
        <View center isEcho onPress={pick} testID="uploadButton" style={styles.circle}>
          {isBusy && isSending ? (
            <ActivityIndicator color={Colors.WHITE_WHITE_1} testID="loader" />
          ) : photo ? (
            <Image uri={photo} resizeMode="cover" style={styles.photo} />
          ) : (
            <Picture name="add-photo" width={44} />
          )}
        </View>
        <View
          ph={24}
          pv={14}
          mt={4}
          aria-busy={isBusy && isSending}
          onPress={pick}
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

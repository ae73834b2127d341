import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { say } from '@/platform/shortMessage';
import { OptionList } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { useOnceGone } from '@/ui/useOnceGone';
import { usePhoto } from '@/ui/usePhoto';
import { useTask } from '@/ui/useTask';
import { uploadClubPic } from '../requests';

type Source = 'camera' | 'photos';

interface ClubPictureFieldProps {
  /** None while it is new. */
  clubId?: string;
  /** Its address; "" while there is none. */
  picture: string;
  onChange: (picture: string) => void;
  /** Until it has arrived the club cannot be saved. */
  onUploading: (isUploading: boolean) => void;
}

/** The club's picture, which is taken or chosen, and uploaded at once. */
export const ClubPictureField = ({ clubId, picture, onChange, onUploading }: ClubPictureFieldProps) => {
  const [asks, setAsks] = useState(false);
  const picker = useOnceGone();
  const { isBusy, failure, run } = useTask();
  const { choose, photoDialog } = usePhoto(clubId ? `club ${clubId}` : 'new club', (uri) =>
    run(() => upload(uri)),
  );

  useEffect(() => onUploading(isBusy), [isBusy]);
  useEffect(() => {
    if (failure) say(failure);
  }, [failure]);

  const upload = async (uri: string) => {
    const answer = await uploadClubPic(uri);
    if (answer.ok) onChange(answer.data);
    return answer;
  };
  const open = (from: Source) => run(() => choose(upload, from));
  const pick = (from: Source) => {
    setAsks(false);
    picker.open(() => open(from));
  };

  return (
    <View ai="center">
      <View
        center
        onPress={() => setAsks(true)}
        testID="club-picture"
        aria-label={picture ? 'Change club picture' : 'Add a club picture'}
        style={styles.circle}
      >
        {isBusy ? (
          <ActivityIndicator size="large" color={Colors.WHITE_WHITE_1} />
        ) : picture ? (
          <Image uri={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />
        ) : (
          <Picture name="add-photo" width={40} />
        )}
      </View>
      <Text mt={14} fs={15} lh={21} c={Colors.WHITE_2_5}>
        Pick a profile picture for your club
      </Text>
      <OptionList
        show={asks}
        list={sources}
        onClick={(id) => pick(id === 1 ? 'camera' : 'photos')}
        cancel={() => setAsks(false)}
        onGone={picker.onGone}
      />
      {photoDialog}
    </View>
  );
};

const sources = [
  { id: 1, name: 'Take a picture', icon: <Picture name="camera" width={22} /> },
  { id: 2, name: 'Choose from your gallery', icon: <Picture name="gallery" width={22} /> },
];

const styles = StyleSheet.create({
  circle: {
    width: 112,
    height: 112,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 56,
    overflow: 'hidden',
    backgroundColor: '#141619',
  },
});

import { useEffect, useState } from 'react';
import { announce } from '@/platform/announce';
import { photoFromBefore, pickPhoto, takePhoto } from '@/platform/photos';
import type { PhotoPurpose } from '@/platform/services';
import type { Answer, Failure } from '@/server/ask';
import { ModalComponent } from './ModalComponent';
import { Text } from './Text';
import { Colors } from './theme';

const sources = {
  photos: { open: pickPhoto, heading: 'Allow photo access', words: 'photos from your phone' },
  camera: { open: takePhoto, heading: 'Allow camera access', words: 'your camera' },
};

type Source = keyof typeof sources;

/**
 * Has the player choose or take a photo, and tells where to allow that if the phone doesn't let the app. If the phone has
 * closed the app meanwhile, `resume` gets the photo once the same page is open again.
 */
export const usePhoto = (purpose: PhotoPurpose, resume: (uri: string) => void) => {
  const [refused, setRefused] = useState<Source>();
  const { heading, words } = sources[refused ?? 'photos'];
  const close = () => setRefused(undefined);

  useEffect(() => {
    photoFromBefore(purpose).then((uri) => uri && resume(uri));
  }, []);

  /** `use` gets the photo's local address. What comes back is its answer, or why there is no photo. */
  const choose = async (
    use: (uri: string) => Promise<Answer<unknown>>,
    from: Source = 'photos',
  ): Promise<Answer<unknown> | undefined> => {
    const picked = await sources[from].open(purpose);
    if (picked.ok) {
      const answer = await use(picked.uri);
      if (answer.ok) announce('Photo uploaded');
      return answer;
    }
    if (picked.reason === 'refused') setRefused(from);
    if (picked.reason === 'unreadable') return unreadable;
  };

  return {
    choose,
    /** The screen draws it. */
    photoDialog: (
      <ModalComponent
        valid={refused !== undefined}
        heading={heading}
        body_1={[
          'To upload a profile picture go to',
          <Text key="settings" fs={16} lh={26} c={Colors.BLUE_BLUE_1}>
            {' Settings ->\nZendaro'}
          </Text>,
          ` and allow the app to access ${words}.`,
        ]}
        button_text_2="Ok"
        continue={close}
        onBackPress={close}
      />
    ),
  };
};

const unreadable: Failure = {
  ok: false,
  message: 'This picture cannot be read. Please choose another one.',
  offline: false,
};

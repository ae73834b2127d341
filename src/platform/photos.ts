import type { ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';
import { largestPhoto, type PickedPhoto } from './services';

/** Lets the player choose a photo and crop it in a circle. */
export const pickPhoto = () => cropped(({ launchImageLibraryAsync }) => launchImageLibraryAsync(circle));

/** The same with a photo that they take now. */
export const takePhoto = () =>
  cropped(async ({ requestCameraPermissionsAsync, launchCameraAsync }) => {
    if (!(await requestCameraPermissionsAsync()).granted) throw new Error('No permission for the camera');
    return launchCameraAsync(circle);
  });

const circle: ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: true,
  aspect: [1, 1],
  shape: 'oval',
  quality: 0.99,
};

const cropped = async (
  open: (picker: typeof import('expo-image-picker')) => Promise<ImagePickerResult>,
): Promise<PickedPhoto> => {
  try {
    const picked = await open(await import('expo-image-picker'));
    if (picked.canceled) return { ok: false, reason: 'cancelled' };
    const [{ uri, width, height }] = picked.assets;
    return { ok: true, uri: await asJpeg(uri, width, height) };
  } catch (error) {
    return { ok: false, reason: /permission/i.test(String(error)) ? 'refused' : 'unreadable' };
  }
};

/** Drawn anew, so that nothing else of the file leaves the phone, such as where the photo was taken. */
const asJpeg = async (uri: string, width: number, height: number) => {
  const { manipulateAsync, SaveFormat } = await import('expo-image-manipulator');
  const side = width > height ? 'width' : 'height';
  const smaller = Math.max(width, height) > largestPhoto ? [{ resize: { [side]: largestPhoto } }] : [];
  return (await manipulateAsync(uri, smaller, { format: SaveFormat.JPEG, compress: 1 })).uri;
};

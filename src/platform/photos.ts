import type { ImagePickerOptions, ImagePickerResult } from 'expo-image-picker';
import { largestPhoto, type PhotoPurpose, type PickedPhoto } from './services';
import { getData, storeData } from './storage';

/** Lets the player choose a photo and crop it in a circle. */
export const pickPhoto = (purpose: PhotoPurpose) =>
  kept(purpose, ({ launchImageLibraryAsync }) => launchImageLibraryAsync(circle));

/** The same with a photo that they take now. */
export const takePhoto = (purpose: PhotoPurpose) =>
  kept(purpose, async ({ requestCameraPermissionsAsync, launchCameraAsync }) => {
    if (!(await requestCameraPermissionsAsync()).granted) throw new Error('No permission for the camera');
    return launchCameraAsync(circle);
  });

/**
 * The photo that was chosen or taken for the same purpose when Android closed the app meanwhile, as it does on phones with
 * little memory. It is there once.
 */
export const photoFromBefore = async (purpose: PhotoPurpose): Promise<string | undefined> => {
  if ((await getData(openPicker)) !== purpose) return;
  await storeData(openPicker, null);
  const photo = await squareFrom(async ({ getPendingResultAsync }) => {
    const result = await getPendingResultAsync();
    return result && 'canceled' in result ? result : { canceled: true, assets: null };
  });
  return photo.ok ? photo.uri : undefined;
};

/**
 * What the player is choosing a photo for. It stays behind only if the app is closed meanwhile. A phone without room for
 * it still has the photo.
 */
const openPicker = 'openPicker';

const kept = (purpose: PhotoPurpose, open: Open) =>
  squareFrom(async (picker) => {
    await storeData(openPicker, purpose);
    return open(picker).finally(() => storeData(openPicker, null));
  });

const circle: ImagePickerOptions = {
  mediaTypes: ['images'],
  allowsEditing: true,
  aspect: [1, 1],
  shape: 'oval',
  quality: 0.99,
};

type Open = (picker: typeof import('expo-image-picker')) => Promise<ImagePickerResult>;

const squareFrom = async (open: Open): Promise<PickedPhoto> => {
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
  const side = Math.min(width, height);
  const middle = { originX: (width - side) / 2, originY: (height - side) / 2, width: side, height: side };
  const changes = [
    // Nobody has cropped it if the app was closed before.
    ...(width === height ? [] : [{ crop: middle }]),
    ...(side > largestPhoto ? [{ resize: { width: largestPhoto } }] : []),
  ];
  return (await manipulateAsync(uri, changes, { format: SaveFormat.JPEG, compress: 1 })).uri;
};

import { largestPhoto, type PhotoPurpose, type PickedPhoto } from './services';

/** Lets the player choose a picture file, of which the middle square is kept. */
export const pickPhoto = (_purpose: PhotoPurpose) => squareOf(chooseFile());

/** A phone's browser opens the camera; others ask for a file. */
export const takePhoto = (_purpose: PhotoPurpose) => squareOf(chooseFile('environment'));

/** Browsers keep none. */
export const photoFromBefore = async (_purpose: PhotoPurpose): Promise<string | undefined> => undefined;

const squareOf = async (choice: Promise<File | undefined>): Promise<PickedPhoto> => {
  const file = await choice;
  if (!file) return { ok: false, reason: 'cancelled' };
  try {
    return { ok: true, uri: URL.createObjectURL(await middleSquare(file)) };
  } catch {
    return { ok: false, reason: 'unreadable' };
  }
};

const chooseFile = (camera?: 'environment') =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    if (camera) input.capture = camera;
    // Some browsers forget an input that lies outside the page.
    input.hidden = true;
    document.body.append(input);
    const finish = () => {
      input.remove();
      resolve(input.files?.[0]);
    };
    input.addEventListener('change', finish);
    input.addEventListener('cancel', finish);
    input.click();
  });

const middleSquare = async (file: File): Promise<Blob> => {
  const picture = await createImageBitmap(file);
  const side = Math.min(picture.width, picture.height);
  const size = Math.min(side, largestPhoto);
  const canvas = new OffscreenCanvas(size, size);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('This browser cannot draw');
  // A JPEG has no transparent parts: they would turn black.
  context.fillStyle = 'white';
  context.fillRect(0, 0, size, size);
  const [left, top] = [(picture.width - side) / 2, (picture.height - side) / 2];
  context.drawImage(picture, left, top, side, side, 0, 0, size, size);
  return canvas.convertToBlob({ type: 'image/jpeg', quality: 0.92 });
};

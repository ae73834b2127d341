import { keptText } from '../checks';
import { Refusal } from '../endpoint';
import { newId } from '../ids';
import type { State } from '../state';
import { pictureFolder, uploadFolder } from './';

const largest = 8_000_000;
/** All together: a state that fits into no text any more can't be kept. */
const room = 300_000_000;

/** Keeps an uploaded picture, a file or a data address, and tells its address here. */
export const receivePicture = async (state: State, image: unknown): Promise<string> => {
  const picture = image instanceof Blob ? await readFile(image) : image;
  // No drawings: they could carry scripts.
  if (typeof picture !== 'string' || !/^data:image\/(jpeg|png|webp);base64,[\w+/]+=*$/.test(picture))
    throw new Refusal('This is not a picture.');
  if (picture.length > largest) throw new Refusal('This picture is too large.', 413);
  const held = Object.values(state.uploads).reduce((sum, { length }) => sum + length, 0);
  if (held + picture.length > room) throw new Refusal('There is no room for more pictures.', 507);
  const id = newId('picture');
  state.uploads[id] = picture;
  return uploadFolder + id;
};

/** Forgets a picture that nothing shows any more. */
export const dropPicture = (state: State, address = '') => {
  if (address.startsWith(uploadFolder)) delete state.uploads[address.slice(uploadFolder.length)];
};

/** A picture that the app picks by its address: one of this backend, under whatever name the app knows that. */
export const readPicture = (value: unknown): string => {
  const address = keptText(value, 20_000).replace(/^https?:\/\/[^/]+(?=\/)/, '');
  const isOurs = address.startsWith(pictureFolder) || address.startsWith('data:image/');
  if (address && !isOurs) throw new Refusal('This is not a picture.');
  return address;
};

const readFile = async (file: Blob) => {
  if (file.size > largest) throw new Refusal('This picture is too large.', 413);
  const bytes = new Uint8Array(await file.arrayBuffer());
  let text = '';
  for (let at = 0; at < bytes.length; at += 8192)
    text += String.fromCharCode(...bytes.subarray(at, at + 8192));
  return `data:${file.type};base64,${btoa(text)}`;
};

import { addPicture } from '@/platform/files';
import { type Answer, ask, type Needs } from './ask';
import { requestConfigForImage } from './client';

/** A picture over a slow line takes longer than any other request may. */
const patience = 300_000;

/** Sends a picture that lies on the device, given by its local address. */
export const uploadImage = async <T>(path: string, uri: string, needs: Needs<T>): Promise<Answer<T>> => {
  // Of the player who asks, not of whoever is signed in once the picture was read.
  const config = requestConfigForImage;
  const form = new FormData();
  try {
    await addPicture(form, 'image', uri, `profile_pic_${Date.now()}.jpg`);
  } catch {
    return { ok: false, message: 'This picture cannot be read. Please choose another one.', offline: false };
  }
  return ask('post', path, form, { needs, config, patience });
};

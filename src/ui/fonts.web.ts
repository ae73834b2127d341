import caveat from '@/assets/fonts/caveat-latin.woff2';
import latin from '@/assets/fonts/manrope-latin.woff2';
import latinExtended from '@/assets/fonts/manrope-latin-ext.woff2';
import { manropeFaces } from './fontFaces';

/** Makes every face of the app known. The browser fetches a file once a text needs it, and nothing waits for it. */
export const loadFonts = async () => {
  if (known) return;
  known = true;
  for (const [face, weight] of Object.entries(manropeFaces)) {
    add(face, latin, { weight: `${weight}` });
    add(face, latinExtended, { weight: `${weight}`, unicodeRange: beyondLatin });
  }
  add('Caveat-Bold', caveat, { weight: '700' });
};

let known = false;

const add = (face: string, file: string, descriptors: FontFaceDescriptors) =>
  document.fonts.add(new FontFace(face, `url(${file})`, { display: 'swap', ...descriptors }));

/** Accented letters and the signs of currencies, the rupee's among them. */
const beyondLatin = 'U+100-17E, U+192, U+218-21B, U+1E80-1EF9, U+20A3-20BF';

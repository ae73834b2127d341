import { mdiAccountPlus, mdiCamera, mdiImageMultiple } from '@mdi/js';
import { type Drawing, type Drawings, disc, fade, inOneColour, white } from './drawing';

/** A "C" in a circle. */
const captain = (top: string, bottom: string): Drawing => ({
  shapes: [
    { d: disc(12, 12, 11), paint: fade(top, bottom) },
    { d: 'M15.6 9A4.7 4.7 0 1 0 15.6 15', line: 2.2, paint: '#fff' },
  ],
});

/** Clubs and their members. */
export const clubDrawings: Drawings = {
  Captin: captain('#5B96FF', '#1C53B3'),
  Captin_red: captain('#EE7680', '#B13E48'),
  ...inOneColour(fade('#6FA4FF', '#2769DA'), { member_requests: mdiAccountPlus }),
  ...inOneColour(white, { camera: mdiCamera, gallery: mdiImageMultiple }),
};

import { mdiArrowLeft, mdiChevronRight } from '@mdi/js';
import { type Drawings, white } from './drawing';
import { sportDrawings } from './sports';

/** What the first screens show. It comes with the first load, so it stays small. */
export const coreDrawings: Drawings = {
  ...sportDrawings,
  'back-button-new': { shapes: mdiArrowLeft, tint: white },
  'front-button-white': { shapes: mdiChevronRight, tint: white },
};

import type { Drawings } from './drawing';

/** Everything but the core, fetched when the first of these pictures is drawn. */
export const restDrawings: Drawings = {};

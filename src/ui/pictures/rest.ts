import { accountDrawings } from './account';
import { bookingDrawings } from './booking';
import { chatDrawings } from './chat';
import { clubDrawings } from './clubs';
import { discoverDrawings } from './discover';
import type { Drawings } from './drawing';
import { gameDrawings } from './games';
import { hostingDrawings } from './hosting';
import { paymentDrawings } from './payments';
import { rewardsDrawings } from './rewards';
import { sceneDrawings } from './scenes';
import { slideDrawings } from './slides';
import { statsDrawings } from './stats';
import { venueDrawings } from './venue';
import { voteDrawings } from './votes';

/** Everything but the core, fetched when the first of these pictures is drawn. */
export const restDrawings: Drawings = {
  ...venueDrawings,
  ...bookingDrawings,
  ...gameDrawings,
  ...hostingDrawings,
  ...accountDrawings,
  ...clubDrawings,
  ...chatDrawings,
  ...sceneDrawings,
  ...slideDrawings,
  ...discoverDrawings,
  ...rewardsDrawings,
  ...statsDrawings,
  ...voteDrawings,
  ...paymentDrawings,
};

import type { PlayerSummary } from './user';
import type { Venue } from './venue';

export interface Review {
  _id: string;
  /** The author; null when the account is gone. */
  user_id: PlayerSummary | null;
  /** 1 to 5. */
  rating: number | string;
  review?: string;
  /** The day shown is that of its own offset. */
  created_at: string;
  /** Only true ones are listed. */
  status: boolean;
  venue_id: string;
}

/** What follows a written, changed or deleted review. */
export interface ReviewChange {
  reviews: Review[];
  avg_review: number;
  total_reviews: number;
}

export interface CloseByVenues {
  close_by_venue: Venue[];
  /** The latest of this venue. */
  reviews: Review[];
  allow_to_review: boolean;
  /** The viewer has a review already. */
  edit_review: boolean;
}

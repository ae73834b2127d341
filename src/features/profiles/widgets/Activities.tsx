import type { PlayerProfile } from '@/domain/records';
import { FrequentPartners } from './FrequentPartners';
import { FrequentVenues } from './FrequentVenues';
import { UserClubs } from './UserClubs';

/** A player's clubs, and with whom and where they play. */
export const Activities = ({ user }: { user: PlayerProfile }) => (
  <>
    {user.new_clubs.length > 0 && <UserClubs user={user} />}
    {user.frequently_play_with.length > 0 && <FrequentPartners user={user} />}
    {user.frequently_play_at.length > 0 && <FrequentVenues user={user} />}
  </>
);

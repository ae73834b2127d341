import type { UserLocation } from '@/domain/records';

/** The name under which a place is shown. */
export const placeName = ({ locality, subDistrict, city }: Partial<UserLocation>) =>
  locality || subDistrict || city || '';

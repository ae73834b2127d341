/*
 * Holds the fixed booking terms that `billOf` in bookHold.ts passes to `cartTotals`.
 */
import type { BookingConfig } from '@/domain/records';
import { blockTime } from './holds';

export const bookingConfig: BookingConfig = {
  block_time: blockTime,
  service_fee: 0.03,
  safe_to_leave: 4,
  pay_to_join_block_time: 180,
  advance_percentage: 20,
};

import type { LegacyRefund } from '@/domain/records';
import type { Endpoints } from './endpoint';

export const refunds: Endpoints = {
  // Nothing was paid yet that could be refunded.
  'POST v2/bookings/refund_list': (): LegacyRefund[] => [],
};

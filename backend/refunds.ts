import type { LegacyRefund } from '@/domain/records';
import type { Endpoints } from './endpoint';

export const refunds: Endpoints = {
  // Nothing was paid yet that could be refunded.
  'POST v2/bookings/refund_list': (): LegacyRefund[] => [],

  // Nobody owes a share before bills can be split.
  'POST v2/user/user_paid_status': () => true,
};

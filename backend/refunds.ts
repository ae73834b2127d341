import type { LegacyRefund } from '@/domain/records';
import type { Endpoints } from './endpoint';
import { owesShare } from './gameMoney';

export const refunds: Endpoints = {
  // Nothing was paid yet that could be refunded.
  'POST v2/bookings/refund_list': (): LegacyRefund[] => [],

  'POST v2/user/user_paid_status': ({ state, me }) => !owesShare(state, me._id),
};

import type { Backend } from '@backend/backend';
import { hearOfPayment, orderToPay } from '@backend/charges';
import type { PaymentLine } from '@/platform/collecting';

/** Lets the orchestrator and the gateway reach a backend in this process. */
export const backendPayments = (backend: Backend): PaymentLine => ({
  read: async (orderId) => orderToPay(backend, orderId),
  tell: (orderId, told) => hearOfPayment(backend, orderId, told),
});

import { addGame } from '@tests/addGame';
import { loseReplies, startSession } from '@tests/session';
import { expect, test } from 'vitest';
import { defaultMethodOf, methodOfGame } from '@/domain/refunds';
import { store } from '@/store/store';
import { addUpi, changeDefaultMethod, changeGameMethod, setRefundMethods } from './actions';

test('the app names the way that money takes, also when only the answer to the choice was lost', async () => {
  const { backend } = startSession();
  const { _id } = addGame(backend, ['asha'], { host_credit_method: { type: 'Source' } });
  await store.dispatch(setRefundMethods());
  loseReplies('v3/wallet/updateCreditMethod');
  loseReplies('v3/wallet/setCRMasDefault');
  expect(await store.dispatch(changeGameMethod(_id, 'asha.raman@paybank'))).toMatchObject({ ok: true });
  expect(await store.dispatch(changeDefaultMethod('veskcoins'))).toMatchObject({ ok: true });
  const { gameReducer, refundMethodReducer } = store.getState();
  const methods = refundMethodReducer.refundMethods ?? [];
  expect(methodOfGame(gameReducer.games[_id]?.game, methods)).toBe('asha.raman@paybank');
  expect(defaultMethodOf(methods)).toBe('veskcoins');
});

test('a UPI id whose adding got no answer is there, and chosen', async () => {
  startSession();
  loseReplies('v2/admin/razorpay_create_fund_account_new');
  expect(await store.dispatch(addUpi('asha@upi'))).toMatchObject({ ok: true });
  const { refundMethods = [], tempUpi } = store.getState().refundMethodReducer;
  expect(refundMethods.filter(({ vpa }) => vpa?.address === tempUpi)).toHaveLength(1);
});

import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { postedOnLumoToast } from '@/domain/toasts';
import { bookingConstants, commonConstants } from '@/store/actionTypes';
import { useAppSelector } from '@/store/hooks';
import { store } from '@/store/store';
import { HeaderComponent } from './HeaderComponent';
import { JuspayContext } from './JuspayContext';
import { Timer } from './Timer';
import { ToastBanner } from './ToastBanner';

afterEach(() => vi.useRealTimers());

const Toasts = () => {
  const toast = useAppSelector((state) => state.commonReducer.toasts);
  return Object.keys(toast).length > 0 && <ToastBanner {...toast} />;
};

test('a toast is shown and clears itself', async () => {
  await render(
    <Provider store={store}>
      <Toasts />
    </Provider>,
  );
  store.dispatch({ type: commonConstants.SHOW_TOAST, payload: postedOnLumoToast() });
  await expect.element(page.getByText('Your game is now on Lumo!')).toBeVisible();
  await expect.poll(() => store.getState().commonReducer.toasts, { timeout: 3000 }).toEqual({});
  await expect.poll(() => page.getByText('Your game is now on Lumo!').query(), { timeout: 3000 }).toBeNull();
});

test('the slot cart and the payment screens count down the same hold', async () => {
  vi.useFakeTimers({
    toFake: ['Date', 'setInterval', 'clearInterval'],
    now: Date.parse('2026-03-01T10:01:20Z'),
  });
  store.dispatch({
    type: bookingConstants.SLOT_BOOKED,
    payload: { block: [{ modified_at: '2026-03-01T10:00:00Z' }] },
  });
  const setModalStatus = vi.fn();
  const session = { actions: { setModalStatus } };
  await render(
    <Provider store={store}>
      <JuspayContext value={session}>
        <HeaderComponent heading="Your hosted game" cart />
      </JuspayContext>
      <JuspayContext value={{ ...session, transactionType: 'booking_a_slot' }}>
        <Timer />
      </JuspayContext>
    </Provider>,
  );
  const chips = page.getByTestId('hold-countdown');
  const texts = () => chips.elements().map((chip) => chip.textContent);
  expect(texts()).toEqual(['00:40', '00:40']);
  await chips.first().click();

  vi.advanceTimersByTime(15_000);
  await expect.poll(texts).toEqual(['00:25', '00:25']);
  await chips.first().click();
  expect(setModalStatus.mock.calls).toEqual([['timer'], ['Red Timer']]);
});

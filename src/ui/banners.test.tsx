import { Provider } from 'react-redux';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { postedOnLumoToast } from '@/domain/toasts';
import { showToast } from '@/store/actions/toasts';
import { bookingConstants } from '@/store/actionTypes';
import { store } from '@/store/store';
import { HeaderComponent } from './HeaderComponent';
import { JuspayContext } from './JuspayContext';
import { Timer } from './Timer';
import { Toasts } from './Toasts';

afterEach(() => vi.useRealTimers());

test('each toast stays for its full time, also one that follows another', async () => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  const screen = (
    <Provider store={store}>
      <Toasts />
    </Provider>
  );
  const { unmount } = await render(screen);
  const isHeld = () => store.getState().commonReducer.toasts.subtext !== undefined;
  const show = async () => {
    store.dispatch(showToast(postedOnLumoToast()));
    await new Promise(requestAnimationFrame);
  };
  await show();
  expect(page.getByText('Your game is now on Lumo!').query()).not.toBeNull();
  vi.advanceTimersByTime(1900);
  await show();
  vi.advanceTimersByTime(1900);
  expect(isHeld()).toBe(true);
  vi.advanceTimersByTime(100);
  expect(isHeld()).toBe(false);

  // A slow phone draws it late.
  store.dispatch(showToast(postedOnLumoToast()));
  vi.setSystemTime(Date.now() + 1500);
  await new Promise(requestAnimationFrame);
  vi.advanceTimersByTime(1900);
  expect(isHeld()).toBe(true);
  vi.advanceTimersByTime(100);

  // The screen closes early: a later one doesn't begin with its toast.
  await show();
  await unmount();
  vi.advanceTimersByTime(2000);
  await render(screen);
  // The one before may still be on its way out.
  expect(document.querySelector('[role="alert"]:not([inert])')).toBeNull();
});

test('the slot cart and the payment screens count down the same hold', async () => {
  vi.useFakeTimers({
    toFake: ['Date', 'setInterval', 'clearInterval'],
    now: Date.parse('2026-03-01T10:01:20Z'),
  });
  store.dispatch({
    type: bookingConstants.SLOT_BOOKED,
    payload: { block: [], held_at: '2026-03-01T10:00:00Z' },
  });
  const setModalStatus = vi.fn();
  const others = { setOrderDetails: vi.fn(), tellOtherEnd: vi.fn(), initJuspay: vi.fn() };
  const session = { actions: { setModalStatus, ...others } };
  await render(
    <Provider store={store}>
      <JuspayContext value={session}>
        <HeaderComponent heading="Your hosted game" cart />
      </JuspayContext>
      <JuspayContext
        value={{ ...session, transactionType: 'booking_a_slot', startTime: '2026-03-01T10:00:00Z' }}
      >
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

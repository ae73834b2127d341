import { expect, test, vi } from 'vitest';
import { type Locator, page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CapsuleButton } from './CapsuleButton';
import { GradientButton } from './GradientButton';
import { PrimaryButton } from './PrimaryButton';
import { WideCapsuleButton } from './WideCapsuleButton';

const blue = ['#2B69D6', '#1C53B3'] as const;

test.each([
  [
    'PrimaryButton',
    (busy: boolean, onPress: () => void) => <PrimaryButton text="Join" loading={busy} onPress={onPress} />,
  ],
  [
    'CapsuleButton',
    (busy: boolean, onPress: () => void) => (
      <CapsuleButton text="Join" colors={blue} loader={busy} onPress={onPress} />
    ),
  ],
  [
    'WideCapsuleButton',
    (busy: boolean, onPress: () => void) => (
      <WideCapsuleButton text="Join" colors={blue} loader={busy} onPress={onPress} />
    ),
  ],
])('%s ignores presses while its spinner shows', async (_, draw) => {
  const onPress = vi.fn();
  const screen = await render(draw(false, onPress));
  const button = page.getByRole('button', { name: 'Join' });
  await button.click();
  expect(onPress).toHaveBeenCalledTimes(1);

  await screen.rerender(draw(true, onPress));
  await expect.element(button).toHaveAttribute('aria-busy', 'true');
  expect(button.element().textContent).toBe('');
  await button.click({ force: true });
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a docked button that looks inactive still reports, so that its screen can say what is missing', async () => {
  const onPress = vi.fn();
  await render(
    <div style={{ position: 'relative', height: 300 }}>
      <GradientButton button_text="Continue" isActive={false} onPress={onPress} />
    </div>,
  );
  await page.getByRole('button', { name: 'Continue' }).click();
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a long label is cut inside its button', async () => {
  await render(
    <div style={{ display: 'flex', flexDirection: 'column', width: 200 }}>
      <PrimaryButton text="Pay for Venkatanarasimharaju and two more players" />
    </div>,
  );
  const box = (part: Locator) => part.element().getBoundingClientRect();
  expect(box(page.getByText('Pay for')).width).toBeLessThan(box(page.getByRole('button')).width - 16);
});

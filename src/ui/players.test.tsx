import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { PlayerItem } from './PlayerItem';

const asha = { nickName: 'asha', name: 'Asha Menon', skillLevel: 3 };
const words = ['Intermediate', 'Verified', 'Paid', 'Reported'];

test.each([
  ['rated', {}, ['Intermediate']],
  ['verified', { verified: true }, ['Intermediate', 'Verified']],
  ['rated 0 is unrated, and nobody unrated is verified', { skillLevel: 0, verified: true }, []],
  ['-1000 as text is unrated, too', { skillLevel: '-1000', verified: true }, []],
  ['paid wins over reported', { paid: true, reported: true }, ['Intermediate', 'Paid']],
  ['a club shows no skill', { club: true, reported: true }, ['Reported']],
])('a player who is %s', async (_, state, seen) => {
  const { container } = await render(<PlayerItem {...asha} {...state} />);
  expect(words.filter((word) => container.textContent?.includes(word))).toEqual(seen);
});

test('following is asked for once, and the row opens the player', async () => {
  const follow = vi.fn();
  const open = vi.fn();
  const row = (loading: boolean) => (
    <PlayerItem
      {...asha}
      showFollowing
      text="Follow"
      loading={loading}
      onPress={follow}
      onPlayerClick={open}
    />
  );
  const screen = await render(row(false));
  await page.getByTestId('follow-asha').click();
  await screen.rerender(row(true));
  await page.getByTestId('follow-asha').click({ force: true });
  expect(follow).toHaveBeenCalledTimes(1);

  await page.getByText('Asha Menon').click();
  expect(open).toHaveBeenCalledTimes(1);
});

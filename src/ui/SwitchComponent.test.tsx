import { useState } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { SwitchComponent } from './SwitchComponent';

const toggle = page.getByRole('switch');
const knobAt = () => {
  const knob = toggle.element().firstElementChild?.firstElementChild;
  return knob && Math.round(new DOMMatrix(getComputedStyle(knob).transform).e);
};

/** Where the knob is once its spring has come to rest. */
const restingPlace = async () => {
  for (let last = knobAt(); ; last = knobAt()) {
    // A busy browser may draw none for a while.
    for (let frame = 0; frame < 5; frame++) await new Promise(requestAnimationFrame);
    if (last === knobAt()) return Math.abs(last ?? Number.NaN);
  }
};

const Remembering = () => {
  const [isOn, setOn] = useState(false);
  return <SwitchComponent value={isOn} onChange={setOn} />;
};

const drag = async (distance: number) => {
  const { left, top } = toggle.element().getBoundingClientRect();
  const to = async (type: string, across: number) => {
    toggle
      .element()
      .dispatchEvent(
        new MouseEvent(type, { bubbles: true, clientX: left + 10 + across, clientY: top + 12, buttons: 1 }),
      );
    await new Promise((resolve) => setTimeout(resolve, 20));
  };
  const takenUp = Math.sign(distance) * 4;
  await to('mousedown', 0);
  await to('mousemove', takenUp);
  await to('mousemove', takenUp + distance);
  // The finger rests before it lets go, so that only the place counts.
  await to('mousemove', takenUp + distance + 0.01);
  await to('mouseup', takenUp + distance);
};

test('a state setter and the knob agree after taps and drags', async () => {
  await render(<Remembering />);
  const ends = async (isOn: boolean) => {
    await expect.element(toggle).toHaveAttribute('aria-checked', `${isOn}`);
    expect(await restingPlace()).toBe(isOn ? 24 : 0);
  };
  await ends(false);
  await toggle.click();
  await ends(true);
  await toggle.click();
  await ends(false);
  await drag(11);
  await ends(false);
  await drag(13);
  await ends(true);
  await drag(-60);
  await ends(false);
});

test('a refused tap leaves the knob where its kind says, until the caller asks it back', async () => {
  const draw = (type: boolean, mark: number) => (
    <SwitchComponent value={false} onChange={() => {}} type={type} toggleVisible={mark} />
  );
  const screen = await render(draw(false, 0));
  await toggle.click();
  expect(await restingPlace()).toBe(24);
  await screen.rerender(draw(true, 1));
  expect(await restingPlace()).toBe(0);
  await toggle.click();
  expect(await restingPlace()).toBe(0);
});

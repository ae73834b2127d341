const slowdown = 4;
const screensPerSecond = 4;

/** Scrolls the Venues tab from its first venue to its last one, at a fraction of the processor's speed. */
export const measureScroll = async (browser, address) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  await signIn(page, address);
  await page.getByTestId('explore-football').waitFor();
  // Home is busy with the player's place until now.
  await page.waitForTimeout(3000);
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  const measured = await page.evaluate(scrollToEnd, (844 * screensPerSecond) / 60);
  await context.close();
  return measured;
};

const signIn = async (page, address) => {
  const submit = () => page.getByTestId('submit').last().tap();
  await page.goto(`${address}/venues`);
  await page.getByTestId('phone-number-input').fill('9000000001');
  await submit();
  await page.getByTestId('otp-input').waitFor();
  const [{ code }] = await (await fetch(`${address}/outbox`)).json();
  await page.getByTestId('otp-input').fill(code);
  await submit();
};

/** Runs in the page. A frame is late when the one before it stayed on the screen for another turn. */
const scrollToEnd = async (pointsPerFrame) => {
  const frame = () => new Promise((resolve) => requestAnimationFrame(resolve));
  const countRows = () => document.querySelectorAll('[data-testid^="venuesaroundyou"]').length;
  let list = document.querySelector('[data-testid="explore-football"]');
  while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;

  const seen = new Set();
  let [frames, late, rowsAtStart, isAtEnd] = [0, 0, 0, false];
  let last = await frame();
  for (let top = 0; !isAtEnd; top += pointsPerFrame) {
    list.scrollTop = top;
    const now = await frame();
    frames += 1;
    if (now - last > 25) late += 1;
    last = now;
    if (frames % 20 > 0) continue;
    for (const row of document.querySelectorAll('[data-testid^="venuesaroundyou"]'))
      seen.add(row.dataset.testid);
    if (seen.size < 50) rowsAtStart = Math.max(rowsAtStart, countRows());
    // The list grows while it is scrolled.
    top = Math.min(top, list.scrollTop);
    const isLoading = document.querySelector('[data-testid="venues-loading"]');
    isAtEnd = !isLoading && list.scrollTop + list.clientHeight >= list.scrollHeight - 1;
  }
  return {
    venues: seen.size,
    late: late / frames,
    rowsAtStart,
    rowsAtEnd: countRows(),
    seconds: frames / 60,
  };
};

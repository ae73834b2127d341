const slowdown = 4;
const screensPerSecond = 4;

/** Scrolls the Venues tab from its first venue to its last one, at a fraction of the processor's speed. */
export const measureVenues = async (browser, address) => {
  const { page, context } = await signIn(browser, address);
  return measure(page, context, {
    list: 'explore-football',
    row: 'venuesaroundyou',
    loading: 'venues-loading',
    first: 50,
  });
};

/** Scrolls back through a long chat, from its newest message to the `last`th before it. */
export const measureMessages = async (browser, address, last) => {
  const { page, context } = await signIn(browser, address);
  await page.getByText('Messages', { exact: true }).tap();
  await page.getByTestId('chat-vikram').tap();
  await page.getByTestId('messages').waitFor();
  return measure(page, context, { list: 'messages', row: 'message-', up: true, first: 200, last });
};

const measure = async (page, context, road) => {
  // The start keeps the app busy until now.
  await page.waitForTimeout(3000);
  const session = await context.newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  const measured = await page.evaluate(scroll, { ...road, pointsPerFrame: (844 * screensPerSecond) / 60 });
  await context.close();
  return measured;
};

const signIn = async (browser, address) => {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true });
  const page = await context.newPage();
  const submit = () => page.getByTestId('submit').last().tap();
  // A link asks for the number at once, and leads to the Venues tab then.
  await page.goto(`${address}/venues`);
  await page.getByTestId('phone-number-input').fill('9000000001');
  await submit();
  await page.getByTestId('otp-input').waitFor();
  const [{ code }] = await (await fetch(`${address}/outbox`)).json();
  await page.getByTestId('otp-input').fill(code);
  await submit();
  await page.getByTestId('explore-football').waitFor();
  return { page, context };
};

/** Runs in the page. A frame is late when the one before it stayed on the screen for another turn. */
const scroll = async ({ pointsPerFrame, list: listId, row, loading, up = false, first, last }) => {
  const frame = () => new Promise((resolve) => requestAnimationFrame(resolve));
  const rowsHeld = () => [...document.querySelectorAll(`[data-testid^="${row}"]`)];
  let list = document.querySelector(`[data-testid="${listId}"]`);
  while (getComputedStyle(list).overflowY !== 'auto') list = list.parentElement;

  const seen = new Set();
  let [frames, late, rowsAtStart, isAtEnd] = [0, 0, 0, false];
  let before = await frame();
  for (let way = 0; !isAtEnd; way += pointsPerFrame) {
    list.scrollTop = up ? -way : way;
    const now = await frame();
    frames += 1;
    if (now - before > 25) late += 1;
    before = now;
    if (frames % 20 > 0) continue;
    for (const { dataset } of rowsHeld()) seen.add(dataset.testid);
    if (seen.size < first) rowsAtStart = Math.max(rowsAtStart, rowsHeld().length);
    // The list grows while it is scrolled.
    way = Math.min(way, Math.abs(list.scrollTop));
    const isLoading = loading && document.querySelector(`[data-testid="${loading}"]`);
    const isWholeWay = way + list.clientHeight >= list.scrollHeight - 1;
    isAtEnd = last ? seen.size >= last : !isLoading && isWholeWay;
  }
  return { seen: seen.size, late: late / frames, rowsAtStart, rowsAtEnd: rowsHeld().length };
};

const slowdown = 4;
const screensPerSecond = 4;
const phone = { viewport: { width: 390, height: 844 }, hasTouch: true };

/** Scrolls the Venues tab from its first venue to its last one, at a fraction of the processor's speed. */
export const measureVenues = (browser, address) =>
  signedIn(browser, address, (page) =>
    measure(page, {
      list: 'explore-football',
      row: 'venuesaroundyou',
      loading: 'venues-loading',
      first: 50,
    }),
  );

/** Scrolls back through a long chat, from its newest message to the `last`th before it. */
export const measureMessages = (browser, address, last) =>
  signedIn(browser, address, async (page) => {
    await page.getByText('Messages', { exact: true }).tap();
    await page.getByTestId('chat-vikram').tap();
    return measure(page, { list: 'messages', row: 'message-', up: true, first: 200, last });
  });

/** Scrolls through all days with football games, and then through the last one to its last game. */
export const measureGames = (browser, address) =>
  signedIn(browser, address, async (page) => {
    await page.goto(`${address}/games/football`);
    const road = { list: 'games-by-day', loading: 'next-games', held: 'game ' };
    const days = await measure(page, { ...road, row: 'day ', first: 5 });
    const lastDay = await measure(page, { ...road, row: 'game ', across: true });
    return { ...days, late: Math.max(days.late, lastDay.late) };
  });

/** Scrolls through a player's refunds. */
export const measureRefunds = (browser, address) =>
  signedIn(browser, address, async (page) => {
    await page.getByTestId('user-profile-avatar').last().tap();
    await page.getByTestId('settings-icon').tap();
    await page.getByText('Refunds', { exact: true }).last().tap();
    return measure(page, { list: 'refunds', row: 'refund ', first: 50 });
  });

/** Scrolls through a list that a link on a game's page opens. */
const measureGamePage = (game, link, list) => (browser, address) =>
  signedIn(browser, address, async (page) => {
    await page.goto(`${address}/game/${game}`);
    await page.getByText('Game info').tap();
    await page.getByText(link).tap();
    return measure(page, { list });
  });

/** What came into a game's wallet, and what left it. */
export const measureWallet = measureGamePage(
  'game_everybody_has_paid',
  'Game Wallet Transactions',
  'transactions',
);

export const measureReceipt = measureGamePage('game_everybody_owes', 'View Receipt', 'receipt');

/** Scrolls through a plain list that is so many points long. */
export const measurePlain = async (browser, address, points) => {
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  await page.goto(`${address}/?list=${points}`);
  const measured = await measure(page, { list: 'list' });
  await context.close();
  return measured;
};

/** How many milliseconds the Games tab takes to show its first game, for each of some starts of the app. */
export const measureFirstGame = (browser, address, starts) =>
  signedIn(browser, address, async (page) => {
    const times = [];
    for (let at = 0; at < starts; at += 1) {
      await page.goto(address);
      await page.getByText('Gather & Win').waitFor();
      const setSpeed = await idle(page);
      times.push(await page.evaluate(untilFirstGame));
      await setSpeed(1);
    }
    return times;
  });

/** Runs in the page. */
const untilFirstGame = async () => {
  const start = performance.now();
  document.querySelector('[data-testid="Games"]').click();
  while (!document.querySelector('[data-testid^="game "]'))
    await new Promise((resolve) => requestAnimationFrame(resolve));
  return performance.now() - start;
};

const measure = async (page, road) => {
  await page.getByTestId(road.list).waitFor();
  const setSpeed = await idle(page);
  const { width, height } = page.viewportSize();
  const pointsPerFrame = ((road.across ? width : height) * screensPerSecond) / 60;
  const measured = await page.evaluate(scroll, { ...road, pointsPerFrame });
  await setSpeed(1);
  return measured;
};

/** Waits until a start is over, which keeps the app busy, and then slows the processor down. */
const idle = async (page) => {
  await page.waitForTimeout(3000);
  const session = await page.context().newCDPSession(page);
  const setSpeed = (rate) => session.send('Emulation.setCPUThrottlingRate', { rate });
  await setSpeed(slowdown);
  return setSpeed;
};

const signedIn = async (browser, address, work) => {
  const context = await browser.newContext(phone);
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
  const result = await work(page);
  await context.close();
  return result;
};

/** Runs in the page. A frame is late when the one before it stayed on the screen for another turn. */
const scroll = async ({
  pointsPerFrame,
  list: listId,
  /** What its rows' names begin with, where it holds only some of them. */
  row,
  /** What is counted as held, where that isn't the rows. */
  held = row,
  loading,
  up = false,
  across = false,
  first,
  last,
}) => {
  const frame = () => new Promise((resolve) => requestAnimationFrame(resolve));
  const all = (prefix) => (prefix ? [...document.querySelectorAll(`[data-testid^="${prefix}"]`)] : []);
  let list = across ? all(row).at(-1) : document.querySelector(`[data-testid="${listId}"]`);
  while (getComputedStyle(list)[across ? 'overflowX' : 'overflowY'] !== 'auto') list = list.parentElement;
  const side = across ? 'scrollLeft' : 'scrollTop';

  const seen = new Set();
  let [frames, late, rowsAtStart, looksAtEnd, isAtEnd] = [0, 0, all(held).length, 0, false];
  let before = await frame();
  for (let way = 0; !isAtEnd; way += pointsPerFrame) {
    list[side] = up ? -way : way;
    const now = await frame();
    frames += 1;
    if (now - before > 25) late += 1;
    before = now;
    if (frames % 20 > 0) continue;
    for (const { dataset } of all(row)) seen.add(dataset.testid);
    if (seen.size < first) rowsAtStart = Math.max(rowsAtStart, all(held).length);
    // The list grows while it is scrolled.
    way = Math.min(way, Math.abs(list[side]));
    const isLoading = loading && document.querySelector(`[data-testid="${loading}"]`);
    const [inSight, whole] = across
      ? [list.clientWidth, list.scrollWidth]
      : [list.clientHeight, list.scrollHeight];
    const isWholeWay = way + inSight >= whole - 1;
    // On a busy machine the next page is asked for late.
    looksAtEnd = isWholeWay && !isLoading ? looksAtEnd + 1 : 0;
    isAtEnd = last ? seen.size >= last : looksAtEnd > 2;
  }
  const points = Math.round(Math.abs(list[side]));
  return { seen: seen.size, late: late / frames, points, rowsAtStart, rowsAtEnd: all(held).length };
};

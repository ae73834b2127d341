/*
 * Receipts are read here as plain lines of text, with no screen involved. Two builders, one for a
 * game before its split and one for a split game, set up a backend and hand out a reader that
 * makes the receipt anew on each call and first checks its sums. A test therefore changes the game
 * or sends a request, then reads again to see what that did. The expected amounts depend on the
 * bills in the builders, so a change to a builder's default figures moves the numbers in several
 * tests.
 */
import { enterPayment } from '@backend/gameMoney';
import { gameRecord } from '@backend/gameRecords';
import { pay } from '@backend/seed/games';
import { split } from '@backend/seed/ownGames';
import type { StoredGame } from '@backend/state';
import { splitRecord } from '@backend/walletRecords';
import { addGame, addSplitGame } from '@tests/addGame';
import { newBackend } from '@tests/newBackend';
import { player } from '@tests/player';
import { linesOf, receiptFor, trackedRefunds, wrongSums } from '@tests/receipts';
import { expect, test } from 'vitest';
import type { SplitStatus } from '@/domain/records';
import { refundParts } from '@/features/gameWallet/rules';

/** Asha has booked the slot; Vikram found the game on the feed and paid to join it, Meera didn't pay yet. */
const open = (change: Partial<StoredGame> = {}) => {
  const backend = newBackend();
  const { state } = backend;
  const game = addGame(backend, ['asha', 'vikram', 'meera'], {
    bill: { slot: 1200, offer: 100, coupon: 0, fee: 36, coins: 40 },
    added_expenses: [{ sno: 1, type: 'Balls', amount: 150 }],
    ...change,
  });
  // The order of the handles above decides who books and who joins: the first is Asha, the second
  // Vikram.
  const [by, joiner] = game.users;
  pay(state, game, by, 1136, 'booking_advance');
  const joined = { by: joiner, for: joiner, amount: 125, fee: 12.5, reason: 'joining_advance' as const };
  enterPayment({ state, now: new Date() }, game, joined);
  // The backend and the game are handed out as they are, so a test can still change them between
  // this call and a read.
  return {
    backend,
    game,
    // A bill that doesn't add up fails here, whatever the test itself looks for.
    read: async (handle: string) => {
      const blocks = await receiptFor(backend, player(backend, handle), game);
      expect(wrongSums(blocks)).toEqual([]);
      return linesOf(blocks);
    },
  };
};

// Each of the three stands for one view: who booked, who paid to join, and who has paid nothing.
// Meera's projection counts tenths: 1,100 / 10 = 110 for the slot, 150 / 10 = 15 for the balls and
// 36 / 10 = 3.6 for the fee, 128.6 together.
test('before the split everybody reads what the game is going to cost them', async () => {
  const { read } = open();
  expect(await read('asha')).toEqual([
    ...['Bill details', 'Slot Cost Rs. 1,200', 'Venue Offer - Rs. 100', 'Service Fee Rs. 36'],
    ...['Added Expense Rs. 150', 'Total Rs. 1,286'],
    ...['Payments received', 'asha Rs. 1,136', 'Total Rs. 1,136'],
    'Remember',
  ]);
  expect(await read('vikram')).toEqual([
    ...['Bill details', 'Joining advance Rs. 125', 'Service Fee Rs. 12.5', 'Total Rs. 137.5'],
    ...['Payments received', 'vikram Rs. 137.5'],
    'Note',
  ]);
  expect(await read('meera')).toEqual([
    ...['Bill projection', 'Your share Rs. 110', 'Added Expense Rs. 15', 'Service Fee Rs. 3.6'],
    ...['Total Rs. 128.6', 'Note'],
  ]);
});

test('where no bill is split nobody is promised one', async () => {
  const { backend, game, read } = open();
  // Switched off after the payments were entered, so the receipts still have sums to show and lose
  // just the words about a split to come.
  backend.state.venues[game.venue].payments = false;
  const words = await Promise.all(['asha', 'vikram', 'meera'].map(read));
  expect(words.flat().filter((line) => /^(Remember|Note)$/.test(line))).toEqual([]);
});

/**
 * Titles alone, because the test that uses this drops the lines with amounts.
 */
const hostsBill = ['Bill details', 'Payments received'];

// The three lists of a row are for Asha, Vikram and Meera, in this order. An empty list means that
// the receipt has no line without an amount.
test.each<[status: SplitStatus, host: string[], paid: string[], unpaid: string[]]>([
  [
    'booking_pending',
    ['Bill projection', 'Note'],
    ['Your bill', 'Payments received', 'Note'],
    ['Bill projection', 'Note'],
  ],
  [
    'timed out',
    ['Bill details', 'Game Timed out'],
    ['Your bill', 'Game Timed out', 'Payments received'],
    ['Your bill', 'Game Timed out'],
  ],
  [
    'booked_out',
    ['Bill details', 'Game Booked out'],
    ['Your bill', 'Game Booked out', 'Payments received'],
    ['Your bill', 'Game Booked out'],
  ],
  [
    'CancledByVenue',
    ['Bill details', 'Game cancelled', 'Payments received'],
    ['Your bill', 'Game cancelled', 'Payments received'],
    ['Your bill', 'Game cancelled'],
  ],
  ['Completed', hostsBill, [], []],
])('a game that is "%s"', async (split_status, ...expected) => {
  const { read } = open({ split_status });
  // The position of the handle picks its list from the row. Lines with "Rs" are dropped, so this
  // test fixes which cards and notes appear and in which order, and leaves the amounts to others.
  // The handle is passed as the message, to tell whose receipt failed.
  for (const [at, handle] of ['asha', 'vikram', 'meera'].entries())
    expect(
      (await read(handle)).filter((line) => !/Rs/.test(line)),
      handle,
    ).toEqual(expected[at]);
});

// Vikram's 125 stays with the game and lowers what the others split: 1,286 - 125 = 1,161. His fee
// of 12.5 is on his own bill but doesn't reduce that amount.
test('who stayed away reads that what they had paid is kept, not a part of the split', async () => {
  const { backend, game, read } = open({ no_shows: [{ user: 'user_vikram' }] });
  split()(backend.state, game);
  expect(await read('vikram')).toEqual([
    ...['Your bill', 'Share per head Rs. 125', 'Service Fee Rs. 12.5', 'Total Rs. 137.5'],
    ...['Payments received', 'vikram Rs. 137.5', 'No-Show'],
  ]);
  // The amount appears twice on the host's receipt, and both have to agree under either status.
  for (const status of ['completed', 'Closed'] as const) {
    game.split_status = status;
    const split = (await read('asha')).filter((line) => line.startsWith('Amount to split'));
    expect(split, status).toEqual(['Amount to split Rs. 1,161', 'Amount to split Rs. 1,161']);
  }
});

// The three others are counted with 300 each, which leaves 1,205.6 - 900 = 305.6 for Asha. The
// 300.7 that Vikram has paid must not change the amount to split.
test('the bill is the same for all parts of a receipt, however little the shares leave for who booked', async () => {
  const bill = { slot: 1200, offer: 0, coupon: 0, fee: 5.6, coins: 0 };
  const backend = newBackend();
  const { state } = backend;
  const game = addGame(backend, ['asha', 'vikram', 'meera', 'karthik'], { bill });
  pay(state, game, 'user_asha', 1205.6, 'booking_advance');
  pay(state, game, 'user_vikram', 300.7, 'joining_advance');
  pay(state, game, 'user_meera', 300, 'joining_advance');
  // Karthik is the one player without a payment above, and the one named here.
  split('user_karthik')(state, game);
  const lines = linesOf(await receiptFor(backend, player(backend, 'asha'), game));
  expect(lines.filter((line) => /^(Amount to split|Split up|Your Share)/.test(line))).toEqual([
    ...['Amount to split Rs. 1,205.6', 'Amount to split Rs. 1,205.6', 'Split up Rs. 300'],
    'Your Share Rs. 305.6',
  ]);
});

// Asha's share is 1,236 / 4 = 309. She has paid 1,236 + 90, so 1,017 is due back. The 90 is listed
// as a refund of its own, which leaves 927. The fee of 9 from joining enters neither sum.
test('who had paid to join, then booked the slot, reads their whole share, and both payments', async () => {
  const backend = newBackend();
  const { state } = backend;
  const game = addGame(backend, ['asha', 'vikram', 'meera', 'karthik'], {
    bill: { slot: 1200, offer: 0, coupon: 0, fee: 36, coins: 0 },
  });
  const [by] = game.users;
  const joined = { by, for: by, amount: 90, fee: 9, reason: 'joining_advance' as const };
  // The joining payment is entered before the booking, as the case is about somebody who was a
  // player first and booked later.
  enterPayment({ state, now: new Date() }, game, joined);
  pay(state, game, by, 1236, 'booking_advance');
  split('user_vikram', 'user_meera', 'user_karthik')(state, game);
  const asha = player(backend, 'asha');
  expect(linesOf(await receiptFor(backend, asha, game)).slice(-7)).toEqual([
    ...['Your refund', 'Your Share Rs. 309', 'Joining Advance Paid - Rs. 90'],
    ...['Booking Advance Paid - Rs. 1,236', 'Refund 1 Rs. 90', 'Amount to be refunded Rs. 927', 'Heads Up'],
  ]);
  // The rules of the wallet are asked about the same game, so that the receipt and the wallet
  // can't drift apart: its total of 1,017 is the 90 and the 927 above.
  const record = gameRecord({ state, now: new Date(), token: asha.token }, game);
  expect(refundParts(record, splitRecord(state, game), 0)).toEqual({
    ...{ advance: 1236, joined: 90, expenses: 0, share: 309, total: 1017 },
  });
});

// Who paid for the booking decides who reads the host's bill, not the first place in the list of
// hosts. The 1,286 is split in three as 428.68 + 428.66 + 428.66, the odd paise going to Asha. She
// gets 1,136 + 150 - 428.68 - 125 = 732.32, and Vikram still owes 428.66 - 125 = 303.66.
test('where a co-host has booked the slot, they read the whole bill, and the first host their own', async () => {
  const { backend, game, read } = open({ host: ['user_vikram', 'user_asha'] });
  split('user_vikram', 'user_meera')(backend.state, game);
  expect((await read('asha')).slice(-6)).toEqual([
    ...['Your Share Rs. 428.68', 'Booking Advance Paid - Rs. 1,136', 'Added Expense - Rs. 150'],
    ...['Refund 1 Rs. 125', 'Amount to be refunded Rs. 732.32', 'Heads Up'],
  ]);
  expect(await read('vikram')).toContain('Balance to be paid Rs. 303.66');
});

// The hours are the time left until the game starts: 100 is early enough to lose just the service
// fee, 1 is not.
test.each([
  ['in time', 100, 'Rs. 36 service fee not refunded'],
  ['too late', 1, 'Your payment has been charged as a cancellation fee.'],
])('who cancels a booked game %s reads what is kept of their payment', async (_, hours, kept) => {
  const { backend, game } = open({ start_time: new Date(Date.now() + hours * 3_600_000).toISOString() });
  const asha = player(backend, 'asha');
  await asha.post(`v2/game/cancel_game/${game._id}`, {});
  // The whole receipt is searched as text, since the words may stand in any field of any block.
  expect(JSON.stringify(await receiptFor(backend, asha, game))).toContain(kept);
});

// An empty split status is what makes a game one of the older kind in these tests. Its amounts are
// written with ₹ in place of Rs., and the share and the fee add up to the total: 170.92 + 4.68 =
// 175.6.
test('in games of the older kind a player reads the share that joining has cost them', async () => {
  const { read } = open({ split_status: '', bill: { slot: 1560, offer: 0, coupon: 0, fee: 46.8, coins: 0 } });
  expect((await read('meera')).slice(0, 4)).toEqual([
    ...['Bill details', 'Your share of the slot ₹170.92', 'Service Fee ₹4.68', 'Total ₹175.6'],
  ]);
});

// Both have left, but Vikram had paid and Meera had not. His payment has to stay readable although
// he is no longer among the users.
test('who has left the game gets no bill', async () => {
  const { game, read } = open();
  game.users = ['user_asha'];
  game.players_left = ['user_vikram', 'user_meera'];
  expect(await read('vikram')).toEqual(['Payments received', 'vikram Rs. 137.5', 'Left']);
  expect(await read('meera')).toEqual(['Left']);
});

/** Six share 1,386 rupees: the slot and what Asha has laid out for balls. */
const openSplit = ({ advance = 276, split_status = 'booked' as SplitStatus | '' } = {}) => {
  const backend = newBackend();
  const { state } = backend;
  const game = addSplitGame(backend, ['asha', 'vikram', 'meera', 'karthik', 'divya', 'arjun'], {
    added_expenses: [{ sno: 1, type: 'Balls', amount: 150 }],
    advance,
    split_status,
    owing: ['asha', 'vikram', 'meera', 'karthik'],
  });
  const [asha, vikram, meera] = ['asha', 'vikram', 'meera'].map((handle) => player(backend, handle));
  return {
    game,
    /** The last card and what follows it. */
    read: async (who = asha) => {
      const blocks = await receiptFor(backend, who, game);
      expect(wrongSums(blocks)).toEqual([]);
      return linesOf(blocks.slice(blocks.findLastIndex(({ kind }) => kind === 'bill')));
    },
    vikram,
    meera,
    // Sent as Asha, who hosts the game, whoever is marked.
    mark: (handle: string) =>
      asha.post('v3/wallet/hostMarkingPlayerAsPaid', { game_id: game._id, user_id: `user_${handle}` }),
    /** Arjun pays for everybody. */
    pay: async (handle: string, amount: number) => {
      // Arjun's coins are replaced by exactly the amount, so nothing from an earlier call is left
      // over. The answer is checked here, as a refused payment would otherwise show up as a
      // puzzling receipt later.
      const { user, post } = player(backend, 'arjun');
      state.coins[user._id] = [{ type: 'reward', amount, created_at: '' }];
      const body = { game: game._id, users: [`user_${handle}`], payment_id: 'vesk_coin', coins: amount };
      expect(await post('v2/game/payment/pay_splitbill', body)).toMatchObject({ status: 'success' });
    },
  };
};

// Asha is owed 276 + 150 - 231 = 195. Once Meera has given her 231 by hand, she holds 231 - 195 =
// 36 too much, and the card turns from a refund into a pending payment.
test('after the split the host follows their refund, also what they have collected of it', async () => {
  const { game, read, mark } = openSplit();
  const laidOut = ['Your Share Rs. 231', 'Booking Advance Paid - Rs. 276', 'Added Expense - Rs. 150'];
  expect(await read()).toEqual(['Your refund', ...laidOut, 'Amount to be refunded Rs. 195', 'Heads Up']);
  await mark('meera');
  expect(await read()).toEqual([
    ...['Pending payment', ...laidOut, 'Collected offline by you Rs. 231'],
    'Excess amount held by you Rs. 36',
  ]);
  // With the venue as the one who completed the game, the 195 counts as refunded offline and
  // nothing is left to refund.
  game.completed_by = 'venue';
  expect(await read()).toEqual([
    ...['Your refund', ...laidOut, 'Refunded offline Rs. 195', 'Amount to be refunded Rs. 0'],
    'Note',
  ]);
});

// Asha has laid out 36 + 150 = 186 and lacks 45 of her 231. What she collected from Meera is not
// set against that: it appears only after the 45 is paid, and then in full.
test('a host who has paid less than their share pays the rest before they count what they hold', async () => {
  const { read, mark, pay } = openSplit({ advance: 36 });
  const laidOut = ['Your Share Rs. 231', 'Booking Advance Paid - Rs. 36'];
  await mark('meera');
  expect(await read()).toEqual([
    ...['Pending payment', ...laidOut, 'Added Expense - Rs. 150', 'Amount to pay Rs. 45'],
    '(pay)',
  ]);
  await pay('asha', 45);
  expect(await read()).toEqual([
    ...['Pending payment', ...laidOut, 'Added Expense - Rs. 150', 'Collected offline by you Rs. 231'],
    ...['Paid - Rs. 45', 'Excess amount held by you Rs. 231'],
  ]);
});

// Three states of one share: open with a button, paid in the app by somebody else, and marked as
// paid by the host. The mark replaces the button with a note but leaves the bill as it was.
test('a player reads each payment for their share, whoever has paid it, and what is open', async () => {
  const { read, mark, pay, vikram, meera } = openSplit();
  expect(await read(vikram)).toEqual(['Your bill', ...bill, '(pay)']);
  await pay('meera', 231);
  expect(await read(meera)).toEqual([
    ...['Your payments', 'Total Bill Rs. 231', 'Amount paid - Rs. 231', 'Balance to be paid Rs. 0'],
  ]);
  await mark('vikram');
  expect(await read(vikram)).toEqual(['Your bill', ...bill, 'Note']);
});

/**
 * The parts of one share: 1,236 / 6 = 206 for the slot and 150 / 6 = 25 for the balls. The test
 * above can use it, because its body runs only after the module has been read to the end.
 */
const bill = ['Share per head Rs. 206', 'Added expense Rs. 25', 'Total Rs. 231'];

// The host's list holds the others who still owe, so Vikram drops out once he has paid, and two
// shares make 462.
test('in games of the older kind the host reads what everybody has paid, a player their own', async () => {
  const { game, read, pay, vikram } = openSplit({ split_status: '' });
  expect(await read(vikram)).toEqual(['Payments pending', 'vikram ₹231', 'Total ₹231']);
  await pay('vikram', 231);
  expect(await read(vikram)).toEqual(['Payments received', 'vikram ₹231', 'Total ₹231']);
  expect(await read()).toEqual(['Payments pending', 'meera ₹231', 'karthik ₹231', 'Total ₹462']);
  // Closing the split turns what is still pending into offline payments for the host. A player who
  // had paid in the app reads the same as before.
  Object.assign(game.split ?? {}, { isClosed: true });
  expect(await read()).toEqual(['Offline payments', 'meera ₹231', 'karthik ₹231', 'Total ₹462']);
  expect(await read(vikram)).toEqual(['Payments received', 'vikram ₹231', 'Total ₹231']);
});

// Vikram had paid 125 and a fee of 12.5. Leaving in time returns the 125, leaving late costs him
// the whole 137.5, and being removed returns all of it. The host reads 125 each time, without the
// fee.
test.each<[how: string, who: string, path: string, hours: number, own: string, hosts: string]>([
  ['who has left in time has their share back', 'vikram', 'leave', 30, 'vikram ₹125', 'vikram ₹125'],
  ['who has left late has lost all', 'vikram', 'leave', 2, 'vikram ₹137.5', 'vikram ₹125'],
  ['who was removed has all back', 'asha', 'kick_player', 30, 'vikram ₹137.5', 'vikram ₹125'],
])('in games of the older kind %s', async (_, who, path, hours, own, hosts) => {
  const start_time = new Date(Date.now() + hours * 3_600_000).toISOString();
  const { backend, game, read } = open({ split_status: '', limit: 3, start_time });
  // The body names Vikram on both paths. Who sends it differs: he leaves by himself, whereas Asha
  // removes him.
  await player(backend, who).post(`v2/game/${path}/${game._id}`, { user: 'user_vikram' });
  expect(await read('vikram')).toEqual([
    ...['Your payment', 'vikram ₹137.5', 'Total ₹137.5', 'Your cancellation', own],
    'Left',
  ]);
  expect((await read('asha')).slice(-2)).toEqual(['Cancellations', hosts]);
});

// A sweep over the games the test backend starts with, for three players. It catches combinations
// that have no test of their own.
test('every bill of every receipt adds up, and each refund is as much as the page that follows it tells', async () => {
  const backend = newBackend();
  for (const who of ['asha', 'vikram', 'meera'].map((handle) => player(backend, handle)))
    for (const game of Object.values(backend.state.games)) {
      // Receipts are read just by those who play in the game or have left it.
      if (![...game.users, ...game.players_left].includes(who.user._id)) continue;
      const where = `${who.user.handle}: ${game.name}`;
      const blocks = await receiptFor(backend, who, game);
      expect(wrongSums(blocks), where).toEqual([]);
      // The amount beside a link and the amount on the page behind it are compared pair by pair.
      for (const [named, told] of await trackedRefunds(blocks, who, game)) expect(told, where).toBe(named);
    }
});

/*
 * A receipt is put together from parts, chosen in a table by how far the game has come and by who
 * is looking. The chosen parts run in the order of their list, each adding blocks, so that order
 * is the order on the screen.
 */
import { type Seen, type Stage, stageOf, type Viewer, viewerOf } from './account';
import type { Block } from './blocks';
import { bill, excessComesBack, slotIsToBook, splitUp, yourShare } from './hostParts';
import {
  advance,
  below,
  ending,
  left,
  type Part,
  projection,
  received,
  shareIsToCome,
  shareMayDiffer,
  yourBill,
  yourPayments,
} from './parts';

/**
 * Each stage has to answer for each viewer; an empty list says that there is nothing to show.
 */
type Views = Record<Viewer, Part[]>;

const afterSplit = [bill, splitUp, yourShare];

/**
 * Shared by stages in which the game didn't get its slot. The payments come last here, below the
 * ending.
 */
const noSlot: Views = {
  host: [bill, ending],
  paid: [yourBill, ending, received],
  unpaid: [yourBill, ending],
};

/**
 * As a full record over the stages, this fails to compile when a new stage has no views.
 */
const views: Record<Stage, Views> = {
  pending: {
    host: [bill, slotIsToBook],
    paid: [yourBill, below(received), shareMayDiffer],
    unpaid: [projection, shareIsToCome],
  },
  booked: {
    host: [bill, received, excessComesBack],
    paid: [advance, below(received), shareMayDiffer],
    unpaid: [projection, shareIsToCome],
  },
  split: {
    host: afterSplit,
    paid: [yourBill, below(yourPayments)],
    unpaid: [yourBill, yourPayments],
  },
  noShow: { host: afterSplit, paid: [yourBill, below(received), ending], unpaid: [ending] },
  completed: { host: [bill, below(received)], paid: [], unpaid: [] },
  timedOut: noSlot,
  bookedOut: { ...noSlot, paid: [yourBill, ending, below(received)] },
  cancelled: {
    host: [bill, ending, below(received)],
    paid: [yourBill, ending, below(received)],
    unpaid: [yourBill, ending],
  },
  left: { host: [], paid: [received, left], unpaid: [left] },
};

/** What the receipt of a game shows to this player. */
export const receiptBlocks = (seen: Seen): Block[] => {
  // Without a stage the receipt is empty. Otherwise each part also gets the stage and the viewer,
  // so one part can serve several entries of the table.
  const stage = stageOf(seen);
  if (!stage) return [];
  const viewer = viewerOf(seen);
  return views[stage][viewer].flatMap((part) => part(seen, stage, viewer));
};

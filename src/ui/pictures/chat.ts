import {
  mdiAlertCircle,
  mdiCalendarCheck,
  mdiCalendarEdit,
  mdiCalendarPlus,
  mdiCalendarRemove,
  mdiClockOutline,
  mdiContentCopy,
  mdiCrown,
  mdiMessageOffOutline,
  mdiReceiptText,
  mdiReply,
  mdiSquareEditOutline,
  mdiTimerOffOutline,
  mdiTrashCanOutline,
} from '@mdi/js';
import { amber, type Drawings, disc, fade, grey, inOneColour, purple, red, white } from './drawing';
import { glow } from './scene';

const gold = fade('#FFD27A', '#D9902B');

/** Chats: what one does with a message, and the cards that tell what happened to a game. */
export const chatDrawings: Drawings = {
  ...inOneColour(white, {
    new_message: mdiSquareEditOutline,
    copy_text: mdiContentCopy,
    reply: mdiReply,
  }),
  delete_message: { shapes: mdiTrashCanOutline, tint: red },
  deleted_message: { shapes: mdiMessageOffOutline, tint: grey },
  hollow_clock: { shapes: mdiClockOutline, tint: grey },
  message_failed: { shapes: mdiAlertCircle, tint: red },

  split_bill: { shapes: mdiReceiptText, tint: purple },
  game_edited: { shapes: mdiCalendarEdit, tint: fade('#A4ACBD', '#6B7488') },
  cancelled_yellow: { shapes: mdiCalendarRemove, tint: amber },
  cancelled_red: { shapes: mdiCalendarRemove, tint: fade('#EE7680', '#B13E48') },
  game_booked: { shapes: mdiCalendarCheck, tint: fade('#8FD07A', '#4E9440') },
  slot_available: { shapes: mdiCalendarPlus, tint: fade('#6FA4FF', '#2769DA') },
  expired_clock: { shapes: mdiTimerOffOutline, tint: grey },
  mvp_icon_1: { shapes: mdiCrown, tint: gold },
  no_mvp: { shapes: mdiCrown, tint: fade('#A4ACBD', '#6B7488') },
  crown_coin: {
    shapes: [
      { d: disc(22, 22, 22), paint: fade('#FFD97F', '#A8701C', 44) },
      { d: disc(22, 22, 17), paint: fade('#5B431A', '#2E210C', 44) },
      { d: mdiCrown, paint: gold, at: [10, 10] },
    ],
    box: 44,
  },
  mvp_shadow: { shapes: [glow(78, 76, 76, amber)], box: [156, 153] },
};

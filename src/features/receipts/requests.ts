import { pathId } from '@/domain/ids';
import type { Game, LegacyGameReceipt, SplitBillData } from '@/domain/records';
import { ask } from '@/server/ask';
import { bareRecord, beside, fields } from '@/server/needs';

type Dues = Pick<
  SplitBillData,
  'pending_amount_due_from_players' | 'pending_amount_due_from_players_offline'
>;

/** Waits for a use, as all requests here. Only the shares of a split bill. */
export const getPendingPayments = (gameId: string) =>
  ask('get', `v3/wallet/getPendingPlayesData/${pathId(gameId)}`, undefined, {
    accepts: bareRecord,
    needs: beside<Dues>('pending_amount_due_from_players'),
  });

/** A game of the older kind and its receipt at once. */
export const fetchGameWithReceipt = (game: string) =>
  ask(
    'post',
    'v2/game/fetch_game_with_receipt',
    { game },
    { needs: fields<{ game: Game; receipt: LegacyGameReceipt }>('game', 'receipt') },
  );

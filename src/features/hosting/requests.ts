import { pathId } from '@/domain/ids';
import type {
  AddedExpense,
  AddedExpenseSummary,
  BookingConfig,
  Game,
  GameSkillLevel,
  GuestPlayer,
} from '@/domain/records';
import { ask } from '@/server/ask';
import { bareRecord, beside, fields, fillIn, nothing, saidYes, wholeGame } from '@/server/needs';

export type GameCustomisation = Pick<
  Game,
  '_id' | 'name' | 'description' | 'type' | 'limit' | 'pay_to_join' | 'private_game' | 'revision'
>;

/** A format that the backend has never told isn't sent back to it. */
const asTold = <Customised extends Pick<Game, 'type'>>(game: Customised) => ({
  ...game,
  type: game.type || undefined,
});

export const postCustomisation = (game: GameCustomisation) =>
  ask('post', 'v2/game/customise_game', asTold(game), { needs: wholeGame });

/** For a posted game whose pay to join was changed: it leaves the feed. How private it is then isn't asked here. */
export const postPrivateCustomisation = ({ private_game: _, ...game }: GameCustomisation) =>
  ask('post', 'v2/game/customise_private_game', asTold(game), { needs: wholeGame });

/** The whole list of guests. */
export const postGuests = (gameId: string, users: Partial<GuestPlayer>[], revision?: number) =>
  ask(
    'post',
    'v2/game/update_offline_users',
    { gameId, users, revision },
    { accepts: saidYes, needs: wholeGame },
  );

export const postSkillLevel = (
  gameId: string,
  body: { skill_filter: boolean; skill_level: GameSkillLevel[] },
) => ask('post', `v2/game/skill_level/${pathId(gameId)}`, body, { accepts: saidYes, needs: wholeGame });

/** Waits for a use. Among the settings of bookings: how long a spot is kept for whoever pays for it. */
export const fetchBlockSpotConfig = () =>
  ask(
    'post',
    'v2/game/fetch_blockspot_config',
    {},
    { accepts: saidYes, needs: fields<BookingConfig>('pay_to_join_block_time') },
  );

export const getAddedExpense = (gameId: string) =>
  ask('get', `v3/wallet/getAddedExpense/${pathId(gameId)}`, undefined, {
    accepts: bareRecord,
    needs: (reply) => {
      const summary = beside<AddedExpenseSummary>('added_expense')(reply);
      if (summary?.added_expense === 0) return fillIn(summary, { added_expense_details: [] });
      // A save replaces the whole list: what is on the bill has to be known.
      return summary?.added_expense_details ? summary : undefined;
    },
  });

/** Replaces all expenses. */
export const addExpense = (body: {
  game_id: string;
  user_id: string;
  added_expense: Pick<AddedExpense, 'type' | 'amount'>[];
  revision?: number;
}) =>
  ask('post', 'v3/wallet/addedExpense', { ...body, fresh: true }, { accepts: bareRecord, needs: nothing });

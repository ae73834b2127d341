/*
 * Lets the hosts of a game change its format, limit, guests, skill levels and added expenses. A
 * handler that changes something gets the game from openGame, which turns away called-off games
 * and outdated revisions. It then checks the request against the stored game and passes the new
 * fields to edit, which writes them, raises the revision and posts a notice. The refusals here
 * come before the first write, so a refused request leaves the game as it was. Anything that
 * depends on the old values has to be worked out before edit, because edit changes the stored game
 * in place.
 */
import { isCalledOff } from '@/domain/games';
import { compareAmounts } from '@/domain/money';
import type { AddedExpense, AddedExpenseSummary, Game, GuestPlayer } from '@/domain/records';
import { levelsToPick } from '@/domain/skill';
import { gameFormats } from '@/domain/sports';
import { takenSpots } from '@/domain/spots';
import { count, hostedGame, isRecord, keptFlag, keptText, text } from '../checks';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { withdrawStrangersInvites } from '../gameInvites';
import { addedExpense } from '../gameMoney';
import { gameRecord } from '../gameRecords';
import { heldSpots } from '../heldSpots';
import { newId } from '../ids';
import { mostPlayers } from '../newGame';
import { addNotice } from '../notices';
import { tellWaiters } from '../spots';
import type { StoredGame } from '../state';
import { takeOffLumo } from './feed';

/** A host shapes a game. Who acts is the signed-in player, whatever the request says. */
export const hosting: Endpoints = {
  'POST v2/game/customise_game': (call) => customise(call),
  /** Pay to join was changed while the game is on the feed, where players had another price before them. */
  'POST v2/game/customise_private_game': (call) => customise(call, { leavesLumo: true }),

  'POST v2/game/update_offline_users': (call): Game => {
    const game = openGame(call, text(call.body.gameId));
    const guests = readGuests(call.body.users, game);
    // Both sides are sorted ids joined into one string, so the order of the list does not matter.
    // A guest who is new or missing makes the strings differ.
    if (game.split && String(idsOf(guests)) !== String(idsOf(game.offline_users)))
      throw new Refusal('The bill is split already: guests can only be renamed.');
    const taken = takenSpots({ ...game, offline_users: guests }, heldSpots(call, game).length);
    // Only a longer list is held against the limit. In a game that is already over it, guests can
    // still be renamed or removed.
    if (guests.length > game.offline_users.length && taken > game.limit)
      throw new Refusal('There are not enough free spots for these guests.');
    // Compared before edit, which puts the new list on the game itself; afterwards both lengths
    // would be equal.
    const isFewer = guests.length < game.offline_users.length;
    edit(call, game, { offline_users: guests }, 'the guests');
    if (isFewer) tellWaiters(call, game);
    return gameRecord(call, game);
  },

  'POST v2/game/skill_level/:game_id': (call): Game => {
    const game = openGame(call, call.params.game_id);
    const levels = Array.isArray(call.body.skill_level) ? call.body.skill_level.filter(isRecord) : [];
    // Filtering our own levels instead of the sent ones drops unknown levels and duplicates and
    // keeps our order. A missing list clears the selection.
    const skill_level = levelsToPick.filter(({ level_type }) =>
      levels.some((level) => level.level_type === level_type),
    );
    const skill_filter = keptFlag(call.body.skill_filter ?? false);
    edit(call, game, { skill_level, skill_filter }, 'the skill level');
    return gameRecord(call, game);
  },

  'GET v3/wallet/getAddedExpense/:game_id': (call) => {
    // Reading needs no current revision and works for a called-off game too. The reply carries the
    // revision that a later save is compared with.
    const game = hostedGame(call, call.params.game_id);
    const summary: AddedExpenseSummary = {
      added_expense: addedExpense(game),
      added_expense_details: game.added_expenses,
      added_expense_locked: hasJoiners(game),
      added_expense_locked_at: capOf(game),
      revision: game.revision,
    };
    return new Success(null, { ...summary });
  },
  'POST v3/wallet/addedExpense': (call) => {
    const game = openGame(call, text(call.body.game_id));
    const added_expenses = readExpenses(call.body.added_expense);
    if (game.split) throw new Refusal('The bill is split already.');
    const cap = capOf(game);
    const total = addedExpense({ ...game, added_expenses });
    // The cap stays put while the total moves below it: at a cap of 300, expenses lowered to 200
    // can go back up to 300, but not to 301.
    if (hasJoiners(game) && compareAmounts(total, cap) > 0)
      throw new Refusal(`Players have joined with expenses of ₹${cap}. They can't be increased now.`);
    if (!isToSplit(call, game) && compareAmounts(total, addedExpense(game)) > 0)
      throw new Refusal("The bill can't be split at this venue, so nobody would share these expenses.");
    // Once players have joined, a lowered total would otherwise become the next cap. Set ahead of
    // edit, it is part of the snapshot there, so the cap alone never counts as an edit.
    game.expense_cap = cap;
    edit(call, game, { added_expenses }, 'the expenses');
  },
};

/**
 * One that its hosts can still change. What they save was laid over the game as they had read it: over an older one it
 * would take back what another host has changed since.
 */
const openGame = (call: Call, gameId: string): StoredGame => {
  const game = hostedGame(call, gameId);
  if (isCalledOff(game)) throw new Refusal('This game was called off.');
  // Two hosts read revision 4. The first one's change makes it 5, so the second, still sending 4,
  // gets the 409 and has to read the game again.
  if (count(call.body.revision, game.revision) !== game.revision)
    throw new Refusal('Another host has just changed this game. Please try again.', 409);
  return game;
};

/** Stores what is new, and tells whoever has the game open. */
const edit = (call: Call, game: StoredGame, change: Partial<StoredGame>, what: string) => {
  // Taken as text, since Object.assign below changes this very object and a kept reference would
  // change along with it.
  const before = JSON.stringify(game);
  Object.assign(game, change);
  // Saving the same values again posts no notice and leaves the revision alone, so it does not
  // outdate what another host has open.
  if (JSON.stringify(game) === before) return;
  game.revision += 1;
  addNotice(call, game.channel, {
    message_type: 'game_edited',
    message: `${call.me.handle} edited ${what}`,
  });
};

/** What a request leaves out stays as it is. */
const customise = (call: Call, { leavesLumo = false } = {}): Game => {
  const { body } = call;
  const game = openGame(call, text(body._id));
  const change = {
    name: keptText(body.name ?? game.name, 35),
    description: keptText(body.description ?? game.description ?? '', 1000),
    type: [game.type, ...gameFormats(game.sport_name)].find((format) => format === body.type),
    limit: count(body.limit, 0),
    pay_to_join: keptFlag(body.pay_to_join ?? game.pay_to_join),
    private_game: keptFlag(body.private_game ?? game.private_game),
  };
  if (!change.name) throw new Refusal('Give the game a name.');
  if (!change.type) throw new Refusal('This sport has no such format.');
  if (change.pay_to_join && !game.pay_to_join && !isToSplit(call, game))
    throw new Refusal("The bill can't be split at this venue, so players can't pay to join.");
  const taken = takenSpots(game, heldSpots(call, game).length);
  // With 6 spots taken of 10, the limit can drop to 6 but not to 5. With 12 taken of 10, it can
  // stay at 10 but not go lower.
  if (change.limit < Math.min(taken, game.limit))
    throw new Refusal(`${taken} spots are taken already. The limit can't be lower.`);
  if (change.limit < 1 || change.limit > Math.max(mostPlayers, game.limit))
    throw new Refusal(`A game has 1 to ${mostPlayers} players.`);

  const isLarger = change.limit > game.limit;
  // Has to run before edit, which overwrites the old private_game that this compares with.
  if (change.private_game && !game.private_game) withdrawStrangersInvites(call.state, game);
  // Type is named again because the check above narrows change.type, but not the type inside the
  // spread object.
  edit(call, game, { ...change, type: change.type }, 'the game');
  // By now private_game holds the new value, so a game that has just become private leaves the
  // feed as well.
  if (leavesLumo || game.private_game) takeOffLumo(call.state, game);
  if (isLarger) tellWaiters(call, game);
  return gameRecord(call, game);
};

/** Only a split settles what players have paid. What a game has already stays until a host takes it back. */
const isToSplit = ({ state }: Call, game: StoredGame) => Boolean(state.venues[game.venue].payments);

const idsOf = (guests: GuestPlayer[]) => guests.map(({ _id = '' }) => _id).sort();

/** Only the names come from the host: what a guest has paid stands here. */
const readGuests = (value: unknown, { offline_users }: StoredGame): GuestPlayer[] => {
  if (!Array.isArray(value) || value.length > mostPlayers)
    throw new Refusal('The list of guests is missing.');
  const guests = value.map((entry): GuestPlayer => {
    if (!isRecord(entry) || typeof entry.name !== 'string' || !entry.name || entry.name.length > 30)
      throw new Refusal('Each guest needs a name of at most 30 characters.');
    const held = offline_users.find(({ _id }) => _id === entry._id);
    const index = count(entry.index, 0);
    // The order of the spreads matters: a stored guest's id and paid_status replace the fresh
    // ones, and only name and index are taken from the request.
    return { _id: newId('guest'), paid_status: false, ...held, name: entry.name, index };
  });
  // Two entries with the id of one stored guest both take over that id, which makes the set
  // smaller than the list.
  if (new Set(idsOf(guests)).size < guests.length) throw new Refusal('A guest stands in the list twice.');
  return guests;
};

/** Somebody beside the host who made it. */
const hasJoiners = ({ users }: StoredGame) => users.length > 1;

const capOf = (game: StoredGame): number =>
  hasJoiners(game) ? (game.expense_cap ?? addedExpense(game)) : addedExpense(game);

const readExpenses = (value: unknown): AddedExpense[] => {
  if (!Array.isArray(value) || value.length > 50) throw new Refusal('The list of expenses is missing.');
  return value.map((entry, index) => {
    const { type, amount } = isRecord(entry) ? entry : {};
    const name = keptText(type, 50);
    // Written as a negated range so that NaN, which fails both comparisons, is refused too.
    if (!name || typeof amount !== 'number' || !(amount > 0 && amount < 1_000_000))
      throw new Refusal('Each expense needs a name and a price.');
    // Numbered anew by position, and rounded to two decimals: 10.456 becomes 10.46.
    return { sno: index + 1, type: name, amount: Math.round(amount * 100) / 100 };
  });
};

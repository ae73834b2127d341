import { newBookingId, newId } from './ids';
import type { State, StoredGame } from './state';

type Given = Pick<
  StoredGame,
  | 'name'
  | 'sport_name'
  | 'type'
  | 'venue'
  | 'venue_type'
  | 'limit'
  | 'host'
  | 'booking_date'
  | 'start_time'
  | 'end_time'
> &
  Partial<StoredGame>;

/** As many as its host can choose. */
export const mostPlayers = 38;

/** What a game has when nothing else is said; games of older state files get it, too. */
export const gameDefaults = (): Omit<StoredGame, keyof Given> & Partial<StoredGame> => ({
  image: null,
  courts: 1,
  private_game: false,
  pay_to_join: false,
  skill_level: [],
  skill_filter: false,
  safe_to_leave: 4,
  voting_end_time: 24,
  booking_status: 'hosted',
  split_status: 'booking_pending',
  cost_per_head: 0,
  voting: 'yts',
  offline_users: [],
  waitlist: [],
  players_left: [],
  removed_players: [],
  no_shows: [],
  reported_user: [],
  paid_users: [],
  mvp: [],
  votes: {},
  added_expenses: [],
  revision: 0,
});

/** The one way to make a game: with its chat, and with its hosts among the players. */
export const newGame = (state: State, given: Given): StoredGame => {
  const game = {
    _id: newId('game'),
    channel: newId('channel'),
    booking_id: newBookingId(),
    users: [...given.host],
    ...gameDefaults(),
    image: state.venues[given.venue]?.venue.venue_display_picture ?? null,
    ...given,
  } as StoredGame;
  const { _id, channel } = game;
  state.games[_id] = game;
  state.channels[channel] = { _id: channel, type: 'game', game: _id, members: [], read: {} };
  state.messages[channel] = [];
  return game;
};

import { hasStarted, isBookedOut, isOfOlderKind, isOver, wasPlayed } from '@/domain/games';
import type {
  FeedBill,
  FeedPost,
  FeedSections,
  Game,
  GameInvite,
  ListedGame,
  ShoutoutGiver,
  SportKey,
} from '@/domain/records';
import { dayKey } from '@/domain/time';
import { canVote } from '@/domain/votes';
import { addAlert } from '../alerts';
import { count, found, hostedGame, pageOf, text, texts } from '../checks';
import { type Call, type Endpoints, Refusal, Success } from '../endpoint';
import { dropOf, gameDrops } from '../gameDrops';
import { isSentTo, openInvitesTo, withdrawStrangersInvites } from '../gameInvites';
import { owesIn } from '../gameMoney';
import { gameRecord, listedGame, postOf } from '../gameRecords';
import { newId } from '../ids';
import { tellPages } from '../notices';
import { gamesToJoin, openGames } from '../openGames';
import { summariesOf } from '../players';
import { rewardOf } from '../rewards';
import { noJoiningWords } from '../spots';
import type { State, StoredGame } from '../state';
import { hasVoted } from '../votes';
import { playersToFollow } from './follows';
import { inviteRecord, upcomingGames } from './joining';
import { kilometres } from './places';
import { askedPlace, servedFrom } from './venues';

const usualPage = 10;

export const feed: Endpoints = {
  'POST v2/feed/clubbed': (call): FeedSections =>
    Object.fromEntries(
      [...new Set(texts(call.body.sequence))]
        .filter((name) => Object.hasOwn(sections, name))
        .map((name) => [name, sections[name as keyof FeedSections](call)]),
    ),
  'POST v2/feed/feed_rc': (call) => publicFeed(call),
  'POST v2/feed/join_feed_games': (call) => publicFeed(call),
  'POST v2/feed/invites': (call): FeedSections => ({ invites: sections.invites(call) }),
  'POST v2/feed/game_drops': (call) => {
    const { _id, pictures, belongs } = found(
      gameDrops.find((drop) => drop._id === call.body.collectionId),
      'game drop',
    );
    const games = pageOf(gamesNear(call).filter(belongs), call.body, usualPage);
    return new Success(null, {
      feed: games.map((game) => invitingGame(call, game)),
      collection: { _id, ...pictures },
    });
  },

  'POST v3/invite/update_invite_read_status': ({ state, me, body }) => {
    for (const id of texts(body.data)) {
      const invite = state.invites[id];
      if (invite && isSentTo(state, invite, me._id))
        invite.read_by = [...new Set([...(invite.read_by ?? []), me._id])];
    }
  },

  'GET v2/feed/fetch_shoutout_for_the_game/:game_id': ({ state, params }): FeedPost | Record<string, never> =>
    postOf(state, params.game_id) ?? {},
  'GET v2/feed/shoutouts/:post_id': ({ state, params }): { shoutouts: ShoutoutGiver[] } => ({
    shoutouts: summariesOf(state, found(state.posts[params.post_id], 'post').shoutouts),
  }),

  'POST v2/feed/post_on_lumo': (call): Game => {
    const { state, now } = call;
    const game = hostedGame(call, text(call.body.game));
    if (isOver(game, now)) throw new Refusal(noJoiningWords.over);
    if (!postOf(state, game._id)) {
      const _id = newId('post');
      const was_private = game.private_game;
      state.posts[_id] = { _id, game: game._id, shoutouts: [], created_at: now.toISOString(), was_private };
    }
    // The feed is for everybody, as the host has just been told.
    game.private_game = false;
    return newlyShared(call, game);
  },
  'POST v2/feed/remove_post_on_lumo': (call): Game => {
    const game = hostedGame(call, text(call.body.game));
    takeOffLumo(call.state, game);
    return newlyShared(call, game);
  },

  'POST v2/feed/shoutout': (call) => changeShoutouts(call, true),
  'POST v2/feed/remove_shoutout': (call) => changeShoutouts(call, false),
  'POST v2/game/shoutout': (call) => changeShoutouts(call, true),
  'POST v2/game/remove_shoutout': (call) => changeShoutouts(call, false),
};

/** Other hosts see at once who can join, and don't save over it. */
const newlyShared = (call: Call, game: StoredGame): Game => {
  game.revision += 1;
  tellPages(call, game.channel);
  return gameRecord(call, game);
};

/** Its shoutouts go with the post. A game that was private is so again. */
export const takeOffLumo = (state: State, game: StoredGame) => {
  const { _id = '' } = postOf(state, game._id) ?? {};
  if (state.posts[_id]?.was_private) {
    game.private_game = true;
    withdrawStrangersInvites(state, game);
  }
  delete state.posts[_id];
};

const changeShoutouts = (call: Call, isGiven: boolean): Game => {
  const { state, me, body } = call;
  const post = found(state.posts[text(body.feed)], 'post');
  const game = found(state.games[post.game], 'game');
  const others = post.shoutouts.filter((id) => id !== me._id);
  post.shoutouts = isGiven ? [...others, me._id] : others;
  if (isGiven)
    for (const host of game.host)
      addAlert(call, host, { alertType: 'shoutout', game: game._id, post: post._id });
  tellPages(call, game.channel);
  return gameRecord(call, game);
};

/** The sections of the Games tab, each computed from the games as they are now. */
const sections: { [Name in keyof Required<FeedSections>]: (call: Call) => FeedSections[Name] } = {
  bill: (call): FeedBill => {
    const { state, me, now } = call;
    const { _id } = me;
    const played = Object.values(state.games)
      .filter((game) => game.users.includes(_id) && wasPlayed(game, now))
      .sort((one, other) => Date.parse(other.start_time) - Date.parse(one.start_time));
    const listed = (waits: (game: StoredGame) => boolean) =>
      played.filter(waits).map((game) => listedGame(call, game));
    return {
      pay: listed((game) => owesIn(state, game, _id)),
      split: listed((game) => splitsBill(state, game, _id)),
      mvp: listed((game) => canVote(game, _id, now) && !hasVoted(game, _id)).map((game) => ({
        ...game,
        type: 'pickMVP',
      })),
      rewards: listed((game) => rewardOf(call, game, _id)?.status === 'pending').map((game) => ({ game })),
    };
  },

  upcoming_game: (call) =>
    upcomingGames(call)
      // Without a slot by its start it doesn't take place.
      .filter((game) => !(isBookedOut(game) && hasStarted(game, call.now)))
      .map((game) => (game.waitlist?.includes(call.me._id) ? { ...game, type: 'upcoming_waitlist' } : game)),

  to_follow: ({ state, me, body }) => pageOf(playersToFollow(state, me), { limit: body.limit }, usualPage),

  invites: (call) =>
    openInvitesTo(call, call.me._id).map(
      (invite): GameInvite => ({
        ...inviteRecord(call.state, invite),
        game: listedGame(call, call.state.games[invite.game]),
      }),
    ),

  game_collection: (call) => {
    const games = gamesNear(call);
    return gameDrops
      .filter(({ belongs }) => games.some(belongs))
      .map(({ _id, pictures }) => ({ _id, ...pictures }));
  },
};

/** Whoever has booked the slot splits its bill; of an older game, any host. */
export const splitsBill = (state: State, game: StoredGame, userId: string) =>
  !game.split &&
  game.booking_status === 'booked' &&
  game.host.includes(userId) &&
  (isOfOlderKind(game) || game.booked_by === userId) &&
  Boolean(state.venues[game.venue].payments);

/** Those of the city that serves the player's place, on the day and of the sports that are asked for. */
const gamesNear = (call: Call, games = openGames(call)): StoredGame[] => {
  const { state, body } = call;
  const isServed = servedFrom(state, askedPlace(call));
  const sports = texts(body.sport);
  const date = text(body.date);
  const day = Number.isNaN(Date.parse(date)) ? undefined : dayKey(date);
  return games.filter(
    ({ venue, sport_name, start_time }) =>
      isServed(state.venues[venue]) &&
      (sports.length === 0 || sports.includes(sport_name)) &&
      (!day || dayKey(start_time) === day),
  );
};

const publicFeed = (call: Call) => {
  const games = gamesNear(call, gamesToJoin(call));
  return new Success(null, { feed: pageOfEachSport(call, games).map((game) => publicGame(call, game)) });
};

/** `skip` and `limit` count for each sport, so that none crowds out the others. */
const pageOfEachSport = ({ body }: Call, games: StoredGame[]): StoredGame[] => {
  const from = count(body.skip, 0);
  const until = from + (count(body.limit, 0) || usualPage);
  const seen: Partial<Record<SportKey, number>> = {};
  return games.filter(({ sport_name }) => {
    const at = seen[sport_name] ?? 0;
    seen[sport_name] = at + 1;
    return at >= from && at < until;
  });
};

const publicGame = (call: Call, game: StoredGame): ListedGame => {
  const place = askedPlace(call);
  const { latLong } = call.state.venues[game.venue].venue;
  const drop = dropOf(game);
  return {
    ...listedGame(call, game),
    feed_type: 'feed',
    ...(place && { venue_distance: kilometres(place, latLong) }),
    ...(drop && {
      game_collection: true,
      color_code: drop.color_code,
      icon: drop.icon,
      description_text: drop.name,
    }),
  };
};

/** A public game together with what invites the player to it. */
const invitingGame = (call: Call, game: StoredGame): ListedGame => {
  const { state, me } = call;
  const invites = openInvitesTo(call, me._id).filter((invite) => invite.game === game._id);
  return {
    ...publicGame(call, game),
    ...(invites.length > 0 && {
      feed_type: 'game_invite',
      read_status: invites.every(({ read_by }) => read_by?.includes(me._id)),
    }),
    invite: invites.map((invite) => inviteRecord(state, invite)),
  };
};

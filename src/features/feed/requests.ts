import { pathId } from '@/domain/ids';
import type {
  ApiReply,
  FeedSections,
  GameCollection,
  GameInvite,
  LatLong,
  ListedGame,
  ShoutoutGiver,
  SportKey,
} from '@/domain/records';
import { ask, type Needs } from '@/server/ask';
import { askAndReport } from '@/server/askAndReport';
import { askInTurn } from '@/server/askInTurn';
import { filled, nothing, withLists } from '@/server/needs';

/** Where the player looks for games; empty until that is known. */
type Place = LatLong | [];

const noSections: Required<FeedSections> = {
  bill: { pay: [], split: [], mvp: [], rewards: [] },
  upcoming_game: [],
  to_follow: [],
  invites: [],
  game_collection: [],
};

const allSections = Object.keys(noSections) as (keyof FeedSections)[];

/** What was asked for, and isn't there, is empty. The games have all that their cards count on. */
const feedSections =
  (sequence: (keyof FeedSections)[]): Needs<FeedSections> =>
  (reply) => {
    const absent: FeedSections = Object.fromEntries(sequence.map((name) => [name, noSections[name]]));
    const sections = filled(absent)(reply);
    if (!sections) return;
    const { bill, upcoming_game, invites } = sections;
    return {
      ...sections,
      ...(bill && {
        bill: {
          pay: bill.pay?.map(withLists),
          split: bill.split?.map(withLists),
          mvp: bill.mvp?.map(withLists),
          rewards: bill.rewards?.map((reward) => ({ ...reward, game: withLists(reward.game) })),
        },
      }),
      ...(upcoming_game && { upcoming_game: upcoming_game.map(withLists) }),
      ...(invites && { invites: invites.map(withGame) }),
    };
  };

const withGame = (invite: GameInvite): GameInvite =>
  invite.game && typeof invite.game !== 'string' ? { ...invite, game: withLists(invite.game) } : invite;

const noFilter = { date: null, sport: null, sports: [], time: null };

export const getFeedSections = (loc: Place, sequence = allSections) =>
  askAndReport(
    'post',
    'v2/feed/clubbed',
    { sequence, skip: 0, limit: 10, ...noFilter, loc },
    { needs: feedSections(sequence) },
  );

interface PublicGamesQuery {
  loc: Place;
  /** Without one, the games of each sport. */
  sport?: SportKey;
  skip?: number;
  /** For each sport. */
  limit?: number;
}

export const getPublicGames = ({ loc, sport, skip = 0, limit = 10 }: PublicGamesQuery) =>
  askAndReport(
    'post',
    'v2/feed/feed_rc',
    {
      lastPost: null,
      skip,
      public_skip: 0,
      limit,
      ...noFilter,
      ...(sport && { sport: [sport], sports: [sport] }),
      loc,
    },
    { needs: publicGames },
  );

const publicGames = ({ feed }: ApiReply & { feed?: ListedGame[] | null }) => (feed ?? []).map(withLists);

/** Waits for a use. A page of public games, wherever the player is. */
export const homeJoinGames = (skip = 0) =>
  ask(
    'post',
    'v2/feed/join_feed_games',
    { lastPost: null, skip, public_skip: 0, limit: 10, date: null, sport: null, time: null },
    { needs: publicGames },
  );

/** Waits for a use. The player's invites, and the public games beside them. */
export const userFeedInvites = (loc: Place) =>
  Promise.all([
    ask(
      'post',
      'v2/feed/invites',
      { sequence: ['invites'], skip: 0, limit: 10, date: null, sport: null, time: null },
      { needs: filled<Pick<FeedSections, 'invites'>>({ invites: [] }) },
    ),
    getPublicGames({ loc }),
  ]);

interface GameDropQuery {
  collectionId: string;
  /** Empty for all. */
  sport: SportKey[];
  /** The start of a day; null for every day. */
  date: string | null;
  loc: Place;
}

export const fetchGameDrops = (query: GameDropQuery) =>
  ask(
    'post',
    'v2/feed/game_drops',
    { ...query, skip: 0, limit: 10 },
    {
      needs: ({ collection, ...reply }: ApiReply & { collection?: GameCollection | null }) => ({
        collection,
        feed: publicGames(reply),
      }),
    },
  );

export const updateInviteReadStatus = (inviteIds: string[]) =>
  ask('post', 'v3/invite/update_invite_read_status', { data: inviteIds }, { needs: nothing });

export const getShoutouts = (postId: string) =>
  ask('get', `v2/feed/shoutouts/${pathId(postId)}`, undefined, {
    needs: filled<{ shoutouts: ShoutoutGiver[] }>({ shoutouts: [] }),
  });

/** Gives a post a shoutout, or takes it back. */
export const shoutout = (feed: string, isGiven: boolean) =>
  askInTurn(
    'shoutouts',
    'post',
    isGiven ? 'v2/feed/shoutout' : 'v2/feed/remove_shoutout',
    { feed },
    { needs: nothing },
  );

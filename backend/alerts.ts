import type { NotificationPreference, PushData } from '@/domain/records';
import type { Call } from './endpoint';
import { gameGlimpse } from './gameRecords';
import { newId } from './ids';
import { push } from './outbox';
import type { SentAlert, State, StoredAlert } from './state';

const kept = 200;

export const askedOfHosts: SentAlert[] = ['gameJoinRequest', 'gameNomination'];
export const askedOfCaptains: SentAlert[] = ['clubJoinRequest', 'clubNomination'];

interface Told {
  /** The user name of who acted. */
  who: string;
  /** The game's name. */
  game: string;
  /** The club's name. */
  club: string;
}

interface Kind {
  /** The push; its beginning up to the first ":" is set in bold. */
  words: (told: Told) => string;
  /** What the push opens; without it, the alerts. */
  opens?: 'game' | 'openSpot' | 'waitlist' | 'requests' | 'club' | 'shoutouts' | 'comment' | 'commentReply';
  /** The player's switch that silences the push. The alert stands either way. */
  preference?: NotificationPreference;
  /** Waits for an answer. */
  asks?: true;
  /** All that happens to one game is one alert, which names everybody. */
  gathers?: true;
  /** The same deed of the same player is told once, however often it is undone and done again. */
  once?: true;
}

const kinds: Record<SentAlert, Kind> = {
  follows: { words: ({ who }) => `${who}: started following you`, preference: 'follows', once: true },
  acceptedFollowRequest: {
    words: ({ who }) => `${who}: accepted your follow request`,
    preference: 'follows',
  },
  followRequest: {
    words: ({ who }) => `${who}: asks to follow you`,
    preference: 'follows',
    asks: true,
    once: true,
  },

  shoutout: {
    words: ({ who, game }) => `${who}: gave ${game} a shoutout`,
    opens: 'shoutouts',
    preference: 'shoutout',
    gathers: true,
    once: true,
  },
  commentOnGame: {
    words: ({ who, game }) => `${who}: commented on ${game}`,
    opens: 'comment',
    preference: 'comments',
    gathers: true,
  },
  commentMention: {
    words: ({ who }) => `${who}: mentioned you in a comment`,
    opens: 'comment',
    preference: 'comments',
  },
  commentReply: {
    words: ({ who }) => `${who}: replied to your comment`,
    opens: 'commentReply',
    preference: 'comments',
  },

  gameJoinRequest: {
    words: ({ who, game }) => `${who}: wants to join ${game}`,
    opens: 'requests',
    asks: true,
    once: true,
  },
  gameNomination: { words: ({ who, game }) => `${who}: suggests a player for ${game}`, opens: 'requests' },
  joinedWaitlist: {
    words: ({ who, game }) => `${who}: joined the waitlist for ${game}`,
    opens: 'waitlist',
    asks: true,
    once: true,
  },
  WlGameSpotOpened: {
    words: ({ game }) => `${game}: a spot has opened up. Join now to reserve it.`,
    opens: 'openSpot',
    gathers: true,
  },
  kickedOutOfGame: { words: ({ who, game }) => `${who}: removed you from ${game}` },
  madeCohost: { words: ({ who, game }) => `${who}: made you co-host of ${game}`, opens: 'game' },
  removeCohost: { words: ({ game }) => `${game}: you are no longer co-host`, opens: 'game' },
  NoShow: { words: ({ game }) => `${game}: you have received a no-show`, opens: 'game' },

  clubInvite: {
    words: ({ who, club }) => `${who}: invites you to ${club}`,
    opens: 'club',
    asks: true,
    once: true,
  },
  clubJoinRequest: {
    words: ({ who, club }) => `${who}: wants to join ${club}`,
    opens: 'club',
    asks: true,
    once: true,
  },
  clubNomination: {
    words: ({ who, club }) => `${who}: suggests a player for ${club}`,
    opens: 'club',
    asks: true,
  },
  acceptedClubInvite: {
    words: ({ who, club }) => `${who}: accepted your request to join ${club}`,
    opens: 'club',
  },
  friendJoinedClub: { words: ({ who, club }) => `${who}: has joined ${club}`, opens: 'club' },
  madeCaptain: { words: ({ who, club }) => `${who}: made you captain of ${club}`, opens: 'club' },
  leftCaptain: { words: ({ club }) => `${club}: you are no longer captain`, opens: 'club' },
  removedFromClub: { words: ({ club }) => `${club}: you have been removed`, opens: 'club' },
};

/** What an alert is about; the table above adds the rest. */
type About = Pick<StoredAlert, 'alertType' | 'game' | 'club' | 'post' | 'message' | 'requestId'>;

/** Tells a player what the signed-in one did: on the list of alerts, and by a push. */
export const addAlert = (call: Call, userId: string, about: About) => {
  const { state, me, now } = call;
  const kind = kinds[about.alertType];
  const held = state.alerts[userId] ?? [];
  if (userId === me._id) return;

  const isSame = ({ alertType, game, club, users }: StoredAlert) =>
    alertType === about.alertType &&
    game === about.game &&
    club === about.club &&
    (kind.gathers || users[0] === me._id);
  const same = kind.gathers || kind.once ? held.find(isSame) : undefined;
  // A question has to be asked again.
  if (kind.once && !kind.asks && same?.users.includes(me._id)) return;

  const added: StoredAlert = {
    _id: same?._id ?? newId('alert'),
    users: [me._id, ...(same?.users ?? []).filter((id) => id !== me._id)],
    ...about,
    ...(kind.asks && { action: 'pending' }),
    modified_at: now.toISOString(),
    readStatus: false,
  };
  state.alerts[userId] = [added, ...held.filter((alert) => alert !== same)].slice(0, kept);

  if (same?.action === 'withdrawn') return;
  if (kind.preference && state.preferences[userId]?.[kind.preference]) return;
  const told = {
    who: me.handle,
    game: state.games[about.game ?? '']?.name ?? '',
    club: state.clubs[about.club ?? '']?.name ?? '',
  };
  push(call, userId, { message: kind.words(told), data: target(state, about, kind.opens) });
};

/** A new host or captain is asked all that still waits, as the others were. */
export const askToo = (call: Call, userId: string, where: Pick<StoredAlert, 'game' | 'club'>) => {
  const { state } = call;
  const { invites, clubRequests } = state;
  const asked = new Set(state.alerts[userId]?.map(({ requestId }) => requestId));
  const decisions = [...askedOfHosts, ...askedOfCaptains];
  for (const { alertType, game, club, requestId = '', users } of Object.values(state.alerts).flat()) {
    const { invitee_status = '' } = invites[requestId] ?? clubRequests[requestId] ?? {};
    const waits = decisions.includes(alertType) && ['requested', 'nominated'].includes(invitee_status);
    if (!waits || game !== where.game || club !== where.club || asked.has(requestId)) continue;
    asked.add(requestId);
    addAlert({ ...call, me: state.users[users[0]] }, userId, { ...where, alertType, requestId });
  }
};

/** Where the push of an alert leads. */
const target = (
  state: State,
  { game: gameId = '', club: clubId = '', post }: About,
  opens: Kind['opens'],
) => {
  const data: PushData = { notif_type: 'alert' };
  const game = state.games[gameId];
  const club = state.clubs[clubId];
  if (club && opens === 'club')
    return { ...data, route: 'club_info', club: clubId, channel: club.channel } satisfies PushData;
  if (!game || !opens) return data;
  const asText = () => JSON.stringify(gameGlimpse(state, game));
  const routes: Record<Exclude<Kind['opens'], undefined | 'club'>, PushData> = {
    game: { route: 'game_info', game: gameId, channel: game.channel, profile_picture: game.image ?? '' },
    openSpot: { route: 'game_invite', game: gameId },
    waitlist: { route: 'waitlist', game: gameId, channel: game.channel },
    requests: { route: 'game_nomination', game: gameId, channel: game.channel },
    shoutouts: { route: 'shoutout', feed: post },
    comment: { route: 'comment', feed: post, game: asText() },
    commentReply: { route: 'commentReply', feed: post, game: asText() },
  };
  return { ...data, ...routes[opens as keyof typeof routes] };
};

/** The signed-in player doesn't ask these any more to let them into a game. */
export const withdrawFromGame = (
  { state, me }: Call,
  userIds: string[],
  type: 'gameJoinRequest' | 'joinedWaitlist',
  gameId: string,
) => {
  for (const userId of userIds)
    closeAlert(
      state,
      userId,
      ({ alertType, game, users }) => alertType === type && game === gameId && users[0] === me._id,
      'withdrawn',
    );
};

/**
 * Ends the alerts that waited for an answer: they tell it, or go when there is none. What was withdrawn goes, too, but
 * makes no second push when it comes back.
 */
export const closeAlert = (
  state: State,
  userId: string,
  isMeant: (alert: StoredAlert) => boolean,
  answer?: 'done' | 'withdrawn',
) => {
  state.alerts[userId] = (state.alerts[userId] ?? []).flatMap((alert) => {
    if (alert.action !== 'pending' || !isMeant(alert)) return [alert];
    return answer ? [{ ...alert, action: answer }] : [];
  });
};

import type { GamePlayer, MvpVotes, PlayerSummary } from './records';

type Votes = Pick<MvpVotes, 'votes'>;

/** A player with all who voted for them. */
export interface TalliedPlayer {
  _id: string;
  name: string;
  handle: string;
  profilePicture: string;
  votes: PlayerSummary[];
}

/** By player's id, in the game's order. A vote for somebody who has left counts for nobody. */
export const tallyVotes = (users: GamePlayer[], { votes }: Votes): Record<string, TalliedPlayer> =>
  Object.fromEntries(
    users.map(({ _id, name, handle, profile_picture }) => {
      const voters = votes.filter(({ target_id }) => target_id._id === _id).map(({ sender_id }) => sender_id);
      return [_id, { _id, name, handle, profilePicture: profile_picture, votes: voters }];
    }),
  );

/** Whom a player has voted for. */
export const votedFor = ({ votes }: Votes, userId: string) =>
  votes.find(({ sender_id }) => sender_id._id === userId)?.target_id;

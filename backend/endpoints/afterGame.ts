import { playedWith, wasPlayed } from '@/domain/games';
import type { MvpVotes } from '@/domain/records';
import { canVote, isVotingOpen, isVotingOver } from '@/domain/votes';
import { found, hostedGame, text } from '../checks';
import { type Endpoints, Refusal, Success } from '../endpoint';
import { summaryOf } from '../gameRecords';
import { castVote, closeVote, openVote, votesOf } from '../votes';
import { playedGame } from './gameWallet';

/** The vote for the best player. */
export const afterGame: Endpoints = {
  'GET v2/game/mvp/votes/:game_id': (call) => {
    const { state, params } = call;
    const game = playedGame(call, params.game_id);
    const { mvp, voting } = game;
    const cast: Omit<MvpVotes, 'status'> = {
      votes: votesOf(game).map(([voter, player]) => ({
        sender_id: summaryOf(state, voter),
        target_id: summaryOf(state, player),
      })),
      mvp,
      voting,
    };
    return new Success(null, cast);
  },
  'POST v2/game/mvp/vote': (call) => {
    const { state, me, now, body } = call;
    const game = found(state.games[text(body.game)], 'game');
    if (!isVotingOpen(game, now)) throw new Refusal('The vote for this game is not open.');
    if (!canVote(game, me._id, now)) throw new Refusal('Only those who came to this game have a vote.', 403);
    const player = text(body.target_id);
    if (!playedWith(game, me._id).includes(player))
      throw new Refusal('Votes are for others who came to this game.');
    castVote(call, game, player);
  },
  /** Again, after a host has closed it early. */
  'POST v2/game/mvp/open/:game_id': (call) => {
    const game = hostedGame(call, call.params.game_id);
    if (game.voting === 'open') return;
    if (!wasPlayed(game, call.now)) throw new Refusal('This game has not been played.');
    if (isVotingOver(game, call.now)) throw new Refusal('The time to vote is over.');
    openVote(call, game);
  },
  'POST v2/game/mvp/close/:game_id': (call) => {
    const game = hostedGame(call, call.params.game_id);
    if (game.voting === 'open') closeVote(call, game);
  },
};

import { playedWith } from '@/domain/games';
import type { NoticeType } from '@/domain/records';
import { isVotingOver } from '@/domain/votes';
import type { Call } from './endpoint';
import { addGameNotice, addNotice, withdrawNotices } from './notices';
import { playersOf } from './players';
import type { StoredGame } from './state';

/** Each voter with whom they voted for. Votes by and for players who turn out not to have come don't count. */
export const votesOf = (game: StoredGame): [voter: string, player: string][] =>
  Object.entries(game.votes).filter(([voter, player]) => playedWith(game, voter).includes(player));

export const hasVoted = (game: StoredGame, userId: string): boolean =>
  votesOf(game).some(([voter]) => voter === userId);

/** A changed vote takes the place of the old one, and so does its line in the chat. Sent twice, it is one. */
export const castVote = (call: Call, game: StoredGame, player: string) => {
  const { state, me } = call;
  if (game.votes[me._id] === player) return;
  game.votes[me._id] = player;
  withdrawNotices(
    call,
    game.channel,
    ({ message_type, author }) => message_type === 'mvp_vote' && author === me._id,
  );
  addNotice(call, game.channel, {
    message_type: 'mvp_vote',
    message: `${me.handle} voted for ${state.users[player].handle}`,
  });
};

/** Whether anybody came with somebody else. */
export const hasVoters = (game: StoredGame): boolean =>
  game.users.some((userId) => playedWith(game, userId).length > 0);

/** Whoever was in the game has some hours to vote. Nobody asks a host whose friends don't use the app. */
export const openVote = (call: Call, game: StoredGame) => {
  const isAsked = hasVoters(game);
  game.voting = isAsked ? 'open' : 'no_mvp';
  game.mvp = [];
  withdrawLines(call, game, 'mvp_open', 'mvp_closed', 'no_mvp');
  if (isAsked && !isVotingOver(game, call.now))
    addGameNotice(call, game, 'mvp_open', 'Game completed! Vote for the best player of the game.');
};

export const closeVote = (call: Call, game: StoredGame) => {
  game.mvp = winnersOf(game);
  game.voting = game.mvp.length > 0 ? 'closed' : 'no_mvp';
  withdrawLines(call, game, 'mvp_closed', 'no_mvp');
  const handles = playersOf(call.state, game.mvp).map(({ handle }) => handle);
  if (handles.length > 0)
    addGameNotice(call, game, 'mvp_closed', `The MVP of this game: ${handles.join(', ')}`);
  else addGameNotice(call, game, 'no_mvp', 'Nobody has a vote: this game has no MVP.');
};

/** It has turned out who came, or who did not: somebody else may have won. */
export const recountVotes = (call: Call, game: StoredGame) => {
  const isOver = game.voting === 'closed' || game.voting === 'no_mvp';
  if (isOver && `${winnersOf(game)}` !== `${game.mvp}`) closeVote(call, game);
};

/** Whoever has the most votes wins; several who share them win together. */
const winnersOf = (game: StoredGame): string[] => {
  const votes = votesOf(game).map(([, player]) => player);
  const votesFor = (userId: string) => votes.filter((player) => player === userId).length;
  const most = Math.max(...votes.map(votesFor));
  return game.users.filter((userId) => votesFor(userId) === most);
};

const withdrawLines = (call: Call, { channel }: StoredGame, ...kinds: NoticeType[]) =>
  withdrawNotices(call, channel, ({ message_type }) => kinds.some((kind) => kind === message_type));

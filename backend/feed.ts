import type { FeedPost, Game } from '@/domain/records';
import { found, text } from './checks';
import type { Call, Endpoints } from './endpoint';
import { gameRecord, postOf } from './gameRecords';
import { hostedGame } from './games';
import { newId } from './ids';
import type { State, StoredGame } from './state';

export const feed: Endpoints = {
  'GET v2/feed/fetch_shoutout_for_the_game/:game_id': ({ state, params }): FeedPost | Record<string, never> =>
    postOf(state, params.game_id) ?? {},

  'POST v2/feed/post_on_lumo': (call): Game => {
    const { state, now } = call;
    const game = hostedGame(call, text(call.body.game));
    if (!postOf(state, game._id)) {
      const _id = newId('post');
      state.posts[_id] = { _id, game: game._id, shoutouts: [], created_at: now.toISOString() };
    }
    return gameRecord(call, game);
  },
  'POST v2/feed/remove_post_on_lumo': (call): Game => {
    const game = hostedGame(call, text(call.body.game));
    takeOffLumo(call.state, game);
    return gameRecord(call, game);
  },

  'POST v2/game/shoutout': (call) => changeShoutouts(call, (others) => [...others, call.me._id]),
  'POST v2/game/remove_shoutout': (call) => changeShoutouts(call, (others) => others),
};

/** Its shoutouts go with the post. */
export const takeOffLumo = (state: State, { _id }: StoredGame) => {
  const post = postOf(state, _id);
  if (post) delete state.posts[post._id];
};

const changeShoutouts = (call: Call, change: (others: string[]) => string[]): Game => {
  const { state, me, body } = call;
  const post = found(state.posts[text(body.feed)], 'post');
  post.shoutouts = change(post.shoutouts.filter((id) => id !== me._id));
  return gameRecord(call, found(state.games[post.game], 'game'));
};

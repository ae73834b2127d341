import type { Endpoints } from './endpoint';
import { userRecord } from './players';

export const accounts: Endpoints = {
  // An unknown session is answered by no record, not refused: only that leads the app back to its sign-in.
  'POST v2/user/get_user': ({ state, token }) => {
    const user = state.users[state.sessions[token]];
    return user ? userRecord(state, user) : null;
  },
};

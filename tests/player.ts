import type { Backend } from '@backend/backend';

/** A player of the seed with a session, who can also ask the backend past the app. */
export const player = (backend: Backend, handle: string) => {
  const user = Object.values(backend.state.users).find((each) => each.handle === handle);
  if (!user) throw new Error(`The seed has no player ${handle}`);
  const token = `session-of-${handle}`;
  backend.state.sessions[token] = user._id;
  const post = async (path: string, body: unknown = {}) =>
    (await backend.handle({ method: 'POST', path, headers: { 'x-access-token': token }, body })).body;
  return { user, token, post };
};

export type Player = ReturnType<typeof player>;

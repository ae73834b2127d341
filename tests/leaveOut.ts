import type { Backend } from '@backend/backend';

/** The same backend, but its replies to a path have nothing in these fields, wherever they stand in them. */
export const leaveOut = (backend: Backend, path: string, ...fields: string[]): Backend => ({
  ...backend,
  handle: async (request) => {
    const reply = await backend.handle(request);
    if (!request.path.startsWith(path)) return reply;
    return JSON.parse(
      JSON.stringify(reply, (name, value) => (fields.includes(name) ? null : value)),
    ) as typeof reply;
  },
});

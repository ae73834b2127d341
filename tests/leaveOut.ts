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

/** The same backend, but none of its replies has a field that is null or an empty list. */
export const leaveOutEmpty = (backend: Backend): Backend => ({
  ...backend,
  handle: async (request) => {
    const { body, ...reply } = await backend.handle(request);
    return { ...reply, body: JSON.parse(JSON.stringify(body, thereOnly)) };
  },
});

function thereOnly(this: unknown, name: string, value: unknown) {
  const isEmpty = value === null || (Array.isArray(value) && value.length === 0);
  return name && isEmpty && !Array.isArray(this) ? undefined : value;
}

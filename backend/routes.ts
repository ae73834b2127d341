import { type Endpoints, Refusal } from './endpoint';

/** Finds what answers a request, and in which area. */
export const openRoutes = (areas: Endpoints[]) => {
  const routes = areas
    .flatMap((area) =>
      Object.entries(area).map(([key, endpoint]) => {
        const [method, path] = key.split(' ');
        return { key: key.replace(/:\w+/g, ':'), method, parts: partsOf(path), endpoint, area };
      }),
    )
    // "game/past_games" before "game/:game_id".
    .sort((one, other) => openParts(one.parts) - openParts(other.parts));
  const twice = routes.find(({ key }, at) => routes.findIndex((route) => route.key === key) < at);
  if (twice) throw new Error(`Two endpoints answer ${twice.key}`);

  return (method: string, path: string) => {
    const parts = partsOf(path).map(decodePart);
    const route = routes.find(
      (candidate) =>
        candidate.method === method.toUpperCase() &&
        candidate.parts.length === parts.length &&
        candidate.parts.every((part, at) => part.startsWith(':') || part === parts[at]),
    );
    if (!route) throw new Refusal(`There is no ${method.toUpperCase()} ${path}`, 404);
    const params = Object.fromEntries(
      route.parts.flatMap((part, at) => (part.startsWith(':') ? [[part.slice(1), parts[at]]] : [])),
    );
    return { endpoint: route.endpoint, area: route.area, params };
  };
};

/** Slashes at either end say nothing. */
const partsOf = (path: string) => path.replace(/^\/+|\/+$/g, '').split('/');

const openParts = (parts: string[]) => parts.filter((part) => part.startsWith(':')).length;

const decodePart = (part: string) => {
  try {
    return decodeURIComponent(part);
  } catch {
    throw new Refusal('The path is not well formed.');
  }
};

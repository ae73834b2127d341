import type { State } from '../state';
import { drawAd } from './ad';
import { drawDrop } from './drop';
import { drawAvatar, drawClub, drawPlaceholder, drawSupport } from './emblem';
import { drawPlayer } from './player';
import { drawVenue, isSport } from './venue';

export const pictureFolder = '/pictures/';
export const uploadFolder = `${pictureFolder}uploads/`;

const drawn = new Map<string, string>();

/**
 * The drawing of an address such as "/pictures/venue/football/tower_park_turf_1.svg"; the same name always
 * gives the same one, and an unknown kind the placeholder.
 */
export const drawPicture = (address: string): string => {
  const held = drawn.get(address);
  if (held) return held;
  const picture = draw(address);
  // Anyone can ask for names without end.
  if (drawn.size > 2000) drawn.clear();
  drawn.set(address, picture);
  return picture;
};

const draw = (address: string): string => {
  const [kind, ...names] = address
    .slice(pictureFolder.length)
    .replace(/\.svg$/, '')
    .split('/');
  const name = names.at(-1) ?? '';
  if (kind === 'avatar') return drawAvatar();
  if (kind === 'support') return drawSupport();
  if (kind === 'player') return drawPlayer(name, names.at(-2));
  if (kind === 'club') return drawClub(name);
  if (kind === 'drop') return drawDrop(names[0], name);
  if (kind === 'ad' && isSport(names[0])) return drawAd(names[0], name);
  if (kind === 'venue' && isSport(names[0])) return drawVenue(names[0], name);
  return drawPlaceholder();
};

/** Where the app finds a picture: at this server, or, without a network, in the address itself. */
export const pictureSource = (state: State, address: string, origin?: string): string => {
  if (origin) return origin + address;
  const uploaded = state.uploads[address.slice(uploadFolder.length)];
  return uploaded ?? `data:image/svg+xml,${encodeURIComponent(drawPicture(address))}`;
};

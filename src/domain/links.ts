import { isId } from './ids';
import type { SportKey } from './records';
import { settings } from './settings';
import { isSport } from './sports';

/** What a link leads to. Every id in it is fit for a path. */
export type LinkTarget =
  | { kind: 'game'; id: string }
  | { kind: 'games'; sport?: SportKey }
  /** The id may be the readable one of the website's addresses. */
  | { kind: 'venue'; sport?: SportKey; id: string }
  | { kind: 'venues'; sport?: SportKey; place?: LinkPlace }
  | { kind: 'club'; id: string; channel?: string }
  /** A "user" opens over the tabs, a "player" over whatever is on screen. */
  | { kind: 'player' | 'user'; id: string }
  /** Only moves the player there. */
  | { kind: 'place'; place: LinkPlace }
  /** A page of the website that has no screen of its own. */
  | { kind: 'page'; url: string };

/** A city, or an area of it, in the words of the website's addresses. */
export interface LinkPlace {
  city: string;
  area: string | null;
}

/** Reads the app's own links, shared links and the website's addresses; anything else leads nowhere. */
export const parseLink = (link: string): LinkTarget | undefined => {
  const [, scheme = '', address = ''] = /^([a-z]+):\/\/(\S*)$/i.exec(link) ?? [];
  if (appSchemes.includes(scheme.toLowerCase())) return parseAppPath(address);
  const { host, path } = splitAddress(address);
  if (!/^https?$/i.test(scheme)) return;
  if (shareHosts.includes(host)) return parseAppPath(path);
  if (scheme.toLowerCase() !== 'https') return;
  if (host === settings.websiteTestHost) return { kind: 'page', url: link };
  if (isOneOf(settings.websiteHosts, host)) return parseWebsitePath(path, link);
};

/** The attribution service's own links say elsewhere what they lead to. */
export const isAttributionLink = (link: string) =>
  isOneOf(settings.attributionHosts, splitAddress(link.replace(/^https:\/\//i, '')).host);

const appSchemes = ['vesk', 'zendaro', 'zendaroapp'];

const splitAddress = (address: string) => {
  const host = address.split(/[/?#]/)[0];
  return { host: host.toLowerCase(), path: address.slice(host.length) };
};

const isOneOf = (list: readonly string[], word: string) => list.includes(word);

const shareHosts = [settings.productionShareHost, settings.stagingShareHost, settings.backendOrigin].map(
  (origin) => splitAddress(origin.replace(/^https?:\/\//, '')).host,
);

/** Either "game/1", or the same as fields: "type=game&id=1". */
const parseAppPath = (path: string): LinkTarget | undefined => {
  const text = path.replace(/^[/?]+/, '');
  const [kind, first, second] = text.startsWith('type=') ? readFields(text) : readPath(text);
  switch (kind) {
    case 'games':
    case 'venues':
      if (!first || isId(first)) return { kind, ...sportOf(first) };
      return;
    case 'venue':
      if (isId(first) && isId(second)) return { kind, id: second, ...sportOf(first) };
      return;
    case 'club':
      if (isId(first) && (!second || isId(second)))
        return { kind, id: first, ...(second && { channel: second }) };
      return;
    case 'game':
    case 'player':
    case 'user':
      if (isId(first)) return { kind, id: first };
  }
};

/** A sport that this version doesn't know still leads to the tab, or to the venue. */
const sportOf = (word = ''): { sport?: SportKey } => {
  const sport = word.toLowerCase();
  return isSport(sport) ? { sport } : {};
};

const readPath = (text: string) => text.split(/[?&#]/)[0].split('/');

const readFields = (text: string) => {
  const fields = new Map(text.split(/[/?&#]/).map((field) => field.split('=') as [string, string]));
  const read = (...names: string[]) => names.map((name) => fields.get(name)).find(Boolean);
  return [read('type'), read('id', 'venueGame', 'clubId'), read('venueId', 'channelId')];
};

const sportPage = /^(.+)-(?:sports-venues|(?:vesks|courts|grounds|pools)-near-me)$/;

const parseWebsitePath = (path: string, url: string): LinkTarget | undefined => {
  const words = path.split(/[?#]/)[0].split('/').filter(Boolean);
  const [first, second] = words;
  if (words.length < 2 && first !== 'sports-venues' && first !== 'sport-venues') return { kind: 'page', url };
  if (!words.every(isId)) return;

  const area = words.length > 2 && !second.startsWith('sports-venue') ? second : null;
  const place = words.length > 1 ? { city: first, area } : undefined;
  if (words.includes('sports-venues')) return { kind: 'venues', place };

  const sport = words.map((word) => sportPage.exec(word)?.[1]).find(Boolean);
  if (sport) return { kind: 'venues', place, ...sportOf(sport) };

  const venueAt = words.indexOf('sports-venue');
  if (venueAt >= 0) {
    // "…/sports-venue/adyar-football/the-venue"
    const about = words[venueAt + 1];
    return about
      ? { kind: 'venue', id: words[words.length - 1], ...sportOf(about.split('-').at(-1)) }
      : undefined;
  }
  const gameAt = words.findIndex((word) => word === 'game' || word === 'game-details');
  if (gameAt >= 0) return words[gameAt + 1] ? { kind: 'game', id: words[gameAt + 1] } : undefined;
  return place && { kind: 'place', place };
};

import type { SearchEntry, SearchReply, ShareSearchResult } from '@/domain/records';
import { isRecord, text } from '../checks';
import { type Endpoints, Refusal } from '../endpoint';
import { remember } from '../history';
import { othersThan, summary } from '../players';
import type { State, StoredUser } from '../state';
import { clubRecord, clubsOf, liveClubs } from './clubs';

const most = 50;

export const search: Endpoints = {
  'POST v2/search': ({ state, me, body: { searchTerm } }): SearchReply => {
    const term = text(searchTerm);
    const users = findPlayers(state, term, me);
    const clubs = findClubs(state, term);
    const venues = best(Object.values(state.venues), term, ({ type, venue }) => [
      venue.name,
      venue.area,
      type,
    ]);
    return { data: mixed<SearchEntry>(users, venues, clubs), users, venues, clubs };
  },

  'POST v2/search/share_chats': ({ state, me, body: { searchTerm } }): ShareSearchResult => {
    const term = text(searchTerm);
    const users = findPlayers(state, term, me);
    const clubs = best(clubsOf(state, me._id), term, ({ name }) => [name]);
    return { data: mixed<ShareSearchResult['data'][number]>(users, clubs), users, clubs };
  },

  'POST v2/user/user_venue_list': ({ state, me }) => state.searches[me._id] ?? [],

  'POST v2/user/add_search_history': ({ state, me, body: { history } }) => {
    if (!isRecord(history) || !text(history._id)) throw new Refusal('Only what was found can be remembered.');
    state.searches[me._id] = remember(state.searches[me._id], history, ({ _id }) => _id);
    return state.searches[me._id];
  },
  'POST v2/user/delete_search_history/:entry_id': ({ state, me, params }) => {
    const history = (state.searches[me._id] ?? []).filter(({ _id }) => _id !== params.entry_id);
    state.searches[me._id] = history;
    return { history };
  },
  'POST v2/user/delete_all_search_history/:user_id': ({ state, me }) => {
    state.searches[me._id] = [];
    return [];
  },
};

export const findPlayers = (state: State, term: string, me: StoredUser) =>
  best(othersThan(state, me), term, ({ handle, name }) => [handle, name]).map(summary);

const findClubs = (state: State, term: string) =>
  best(liveClubs(state), term, ({ name }) => [name]).map((club) => clubRecord(state, club));

/** What holds every word of the term; what begins with the term comes first. */
export const best = <T>(records: T[], term: string, textsOf: (record: T) => string[]): T[] => {
  const words = wordsOf(term);
  if (words.length === 0) return [];
  const found = records
    .map((record) => ({ record, texts: textsOf(record).flatMap(spellingsOf) }))
    .filter(({ texts }) => words.every((word) => texts.some((value) => value.includes(word))));
  const begins = ({ texts }: { texts: string[] }) => texts.some((value) => value.startsWith(words.join(' ')));
  return [...found.filter(begins), ...found.filter((entry) => !begins(entry))]
    .slice(0, most)
    .map(({ record }) => record);
};

/** Signs don't count: "t nagar" finds "T. Nagar", and "@vikram" or "The Cage, Kilpauk" is how the app writes them. */
const wordsOf = (value: string): string[] =>
  value
    .toLowerCase()
    .replace(/[.'’]/g, '')
    .match(/[^\s,@]+/g) ?? [];

/** "T. Nagar" is found as "T.Nagar", too. */
const spellingsOf = (value: string): string[] =>
  [value, value.replace(/\.\s+/g, '')].map((spelling) => wordsOf(spelling).join(' '));

/** The first of each kind, then the second of each, and so on. */
const mixed = <T>(...lists: T[][]): T[] =>
  Array.from({ length: most }, (_, at) => lists.flatMap((list) => list.slice(at, at + 1)))
    .flat()
    .slice(0, most);

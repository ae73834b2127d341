/** What the analytics call a link that waited for the sign-in. */
export const linkType = (url: string) => linkTypes.find(([part]) => url.includes(part))?.[1] ?? 'NONE';

const linkTypes = [
  ['type=venue', 'Venue'],
  ['club', 'Club'],
  ['type=player', 'Player'],
  ['type=game', 'Game'],
];

/** A list followed by its next page, without the entries that it holds already. */
export const followedBy = <Entry extends { _id: string }>(
  held: Entry[] = [],
  page: Entry[] = [],
): Entry[] => {
  const known = new Set(held.map(({ _id }) => _id));
  return [...held, ...page.filter(({ _id }) => !known.has(_id))];
};

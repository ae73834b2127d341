/** The page's address as it was opened: the navigation replaces it with its own, which leads nowhere else. */
export const startLink = async (): Promise<string | null> =>
  location.pathname + location.search === '/' ? null : location.href;

/** A browser opens every link as a page anew. */
export const onLink = (_listener: (link: string) => void) => () => {};

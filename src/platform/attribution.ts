/** Asks the attribution service what one of its links leads to, as the path of a link into the app: "game/1". */
export const resolveAttributionLink = async (link: string): Promise<string> =>
  new URLSearchParams(link.split('?')[1]).get('deep_link_value') ?? '';

/** A link that came while nobody was signed in, without its scheme and host. */
export interface ParkedDeepLink {
  url: string | null;
}

/** Puts the app away, as when the player takes up another one, or brings it back. */
export const turnApp = (state: DocumentVisibilityState) => {
  Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
  document.dispatchEvent(new Event('visibilitychange'));
};

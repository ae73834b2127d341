export const findBrowser: () => string | undefined;
export const provideBrowser: () => string | undefined;

export const findBrowser: () => string | undefined;
export const provideBrowser: () => Promise<string>;

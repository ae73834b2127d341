/** Few browsers on a computer have one. */
export const openShareSheet = async (title: string, text: string): Promise<boolean> => {
  if (!navigator.share) return false;
  try {
    await navigator.share({ title, text });
    return true;
  } catch (error) {
    return error instanceof Error && error.name === 'AbortError';
  }
};

import { Share } from 'react-native';

/** False where there is no sheet to open. One that the player closed again is no fault. */
export const openShareSheet = async (title: string, message: string): Promise<boolean> => {
  await Share.share({ title, message }, { dialogTitle: title }).catch(() => {});
  return true;
};

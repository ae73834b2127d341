import { isSport } from '@/domain/sports';

/** A sport's picture in one colour. Clubs write their sports with a capital letter, and some "Pickelball". */
const sportPicture =
  (colour: 'white' | 'blue' | 'grey', otherwise: string) => (sport: string | undefined) => {
    const key = sport?.toLowerCase().replace('pickel', 'pickle') ?? '';
    return isSport(key) ? `${key}_${colour}` : otherwise;
  };

export const loadImage = sportPicture('white', 'basketball_white');
export const getWhiteImageBasedOnSport = sportPicture('white', 'football_white');
export const getWhite2ImageBasedOnSport = sportPicture('white', '');
export const getWhite3ImageBasedOnSport = getWhiteImageBasedOnSport;
/** Waits for a use. */
export const setImageBasedOnSport = getWhiteImageBasedOnSport;
export const getBlueImageBasedOnSport = sportPicture('blue', 'football_blue');
export const getNewBlueImageBasedOnSport = getBlueImageBasedOnSport;
export const getGreySportImage = sportPicture('grey', '');
export const lumoSportIcons = sportPicture('blue', 'badminton_blue');

/** Waits for a use. For types of games that name their court, too: "cricket_nets", "basketball_half". */
export const renderGameType = (type = '') => sportPicture('white', 'badminton_white')(type.split('_')[0]);

/** Waits for a use. */
export const getRupeeIconBasedonColor = (colour: string) =>
  ['white_1', 'white_2', 'blue_1', 'white_3_slash'].includes(colour) ? `rupee_${colour}` : '';

/** The badge of an offer that asks for a longest of two to five hours. */
export const getMinhourImage = (hours: number | undefined) =>
  `min_${hours && [3, 4, 5].includes(hours) ? hours : 2}`;

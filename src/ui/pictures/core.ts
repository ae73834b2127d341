import {
  mdiAccount,
  mdiAccountGroup,
  mdiBell,
  mdiBellOutline,
  mdiCloseCircle,
  mdiCog,
  mdiCurrencyInr,
  mdiHomeVariant,
  mdiHomeVariantOutline,
  mdiMagnify,
  mdiMapMarker,
  mdiMessage,
  mdiMessageOutline,
  mdiStadium,
  mdiStadiumOutline,
  mdiStar,
  mdiWhistle,
  mdiWhistleOutline,
} from '@mdi/js';
import {
  amber,
  blue,
  type Drawings,
  disc,
  fade,
  green,
  grey,
  inColours,
  inOneColour,
  type Shape,
  slate,
  white,
} from './drawing';
import { homeDrawings } from './home';
import { sportDrawings } from './sports';
import { welcomeDrawings } from './welcome';

const line = (d: string): Shape[] => [{ d, line: 2 }];

const arrowLeft = line('M20 12H4M11 5l-7 7 7 7');
const arrowRight = line('M4 12h16M13 5l7 7-7 7');
const chevronRight = line('M9 5l7 7-7 7');
const chevronDown = line('M6 9.5l6 6 6-6');
const cross = line('M6 6l12 12M18 6L6 18');

const avatar = (figure: Shape) => ({
  shapes: [{ d: disc(22, 22, 22), paint: fade('#2B2E33', '#1D2024', 44) }, figure],
  tint: slate,
  box: 44,
});
const person = avatar({
  d: `${disc(22, 17, 7.5)}M6.6 37.7a17 14 0 0 1 30.8 0A22 22 0 0 1 6.6 37.7Z`,
});
const club = avatar({ d: mdiAccountGroup, at: [8, 8, 1.17] });

/** What the first screens show. It comes with the first load, so it stays small. */
export const coreDrawings: Drawings = {
  ...sportDrawings,
  ...welcomeDrawings,
  ...homeDrawings,

  ...inColours(arrowLeft, { [white]: 'back-button-new back-button back-button-white left_arrow' }),
  ...inColours(arrowRight, {
    [white]: 'front-button-white next-button-white white_arrow_icon arrow_right_long',
    [grey]: 'front-button-grey1',
  }),
  ...inColours(chevronRight, { [grey]: 'chevron-right right_arrow ClubArrow' }),
  ...inColours(chevronDown, { [grey]: 'chevron-down' }),
  ...inColours(cross, { [white]: 'close remove' }),
  ...inColours(mdiCloseCircle, { [grey]: 'close-circle-small close-circle-white' }),
  ...inColours(mdiMagnify, { [grey]: 'search_icon search_dark_grey' }),

  ...inOneColour('#A4A6AB', {
    tab_home: mdiHomeVariantOutline,
    tab_games: mdiWhistleOutline,
    tab_venues: mdiStadiumOutline,
    tab_messages: mdiMessageOutline,
    tab_alerts: mdiBellOutline,
  }),
  ...inOneColour(fade('#6FA4FF', '#2769DA'), {
    tab_home_active: mdiHomeVariant,
    tab_games_active: mdiWhistle,
    tab_venues_active: mdiStadium,
    tab_messages_active: mdiMessage,
    tab_alerts_active: mdiBell,
  }),

  ...inColours(mdiStar, {
    [amber]: 'star Fresh-star star-yellow-big',
    [green]: 'green-star star-light-green',
    [white]: 'star-white1 skill_star',
    [grey]: 'star-grey-new Star-grey',
    '#0C0C0D': 'star-black',
    '#202226': 'black_star',
  }),
  ...inColours(mdiCurrencyInr, {
    [white]: 'rupee_white_1 rupee_white_2',
    [grey]: 'rupee-grey Rupee',
    [slate]: 'rupee-dark-grey',
    [blue]: 'rupee_blue_1',
    '#9B7BEA': 'rupee_purple',
  }),
  ...inColours(mdiAccount, {
    [white]: 'person_white_2.5 Person',
    [grey]: 'profile-2 bold-profile profile',
  }),
  ...inColours(mdiMapMarker, { [blue]: 'Location location', [grey]: 'location_grey' }),
  rupee_white_3_slash: { shapes: [{ d: mdiCurrencyInr }, { d: 'M4 20L20 4', line: 1.5 }], tint: grey },
  settings: { shapes: mdiCog },

  empty_user_profile: person,
  user_avatar_icon: person,
  empty_clubs: club,
  club_empty_profile: club,
};

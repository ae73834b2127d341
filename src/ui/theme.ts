import type { TextStyle, ViewStyle } from 'react-native';

/** Text styles of the kit. Most leave the colour to the caller. */
export const Typo = {
  TITLE_1_NEXA_EXTRA_BOLD_21_1: text('Nexa-ExtraBold', 21, 29.4, -0.16),
  TITLE_2_NEXA_BOLD_19_1: text('Nexa-Bold', 19, 27, -0.19),
  TITLE_3_TEXT_EXTRA_BOLD_16: text('Nexa-TextExtraBold', 16, 22.4, 0),
  HEADLINEE_NEXA_BOLD_16: text('Nexa-Bold', 16, 24, 0),
  SUB_NEXA_REGULAR_16: text('Nexa-TextRegular', 16, 22),
  TAB_NEXA_REGULAR_11_5: text('Nexa-Regular', 11.5, 17),
  BODY_NEXA_TEXT_REGULAR_16: text('Nexa-TextRegular', 16, 22.4, 0),
  CARD_TEXT_NEXA_TEXT_REGULAR_15_1: text('Nexa-TextRegular', 15, 20, -0.15),
  C_3_SEE_ALL_NEXA_BOLD_14_1: text('Nexa-Bold', 14, 18, 0),
  C_2_BOOKING_STATUS_NEXA_BOLD_14: text('Nexa-Bold', 14, 18, 0),
  CAPTION_TEXT_BOLD_14: { ...text('Nexa-TextBold', 14, 18, 0), opacity: 0.9 },
  CAPTION_TEXT_REGULAR_14: text('Nexa-TextRegular', 14, 21, 0),
  TEXT_BOLD_10: text('Nexa-ExtraBold', 10, 14),
  BUTTON_NEXA_BOLD_15: text('Nexa-Bold', 15, 19, 0),
  /** Over a card, a field or a list, in capitals. */
  CAPITALS_NEXA_BOLD_13: {
    ...text('Nexa-Bold', 13, 18, 0.6),
    color: '#888E9C',
    textTransform: 'uppercase',
  },
  NEXA_EXTRA_BOLD_13: text('Nexa-ExtraBold', 13, 19, 0.32),
  TEXT_REGULAR: { fontFamily: 'Nexa-Bold' },
  TEXT_EXTRABOLD: { fontFamily: 'Nexa-TextExtraBold' },
  NEXA_REGULAR_16: { ...text('Nexa-Regular', 16, 24), color: '#888E9C' },
} satisfies Record<string, TextStyle>;

/** The kit's palette. */
export const Colors = {
  DARK_GREY: 'rgba(32, 34, 38, 1)',
  BLACK_BACK_DROP: '#141414',
  CARD_BORDER: '#222426',
  WHITE_WHITE_2: '#C7C7C7',
  BLACK_CARD_BLACK: '#191A1C',
  SEPERATOR_SEPERATOR: '#272a2e',
  ICON_COLORS_ICON_DARK_BLUE: '#5a6580',
  WHITE_WHITE_1: '#E8E9ED',
  CHIP_SLOT_BOOKED_COLOR: '#699c5a',
  BUTTON_BUTTON_GREY: '#2e3336',
  WHITE_2_5: '#A4A6AB',
  CHIP_CHIP_GREY: '#2b3340',
  BLUE_BLUE_2: '#376dc8',
  WHITE_WHITE_3: '#888E9C',
  BLUE_BLUE_1: '#518cf0',
  PENDING: '#b58157',
  COMPLEMENTARY_COLORS_YELLOW: '#ffbe43',
  BLACK_BG_BLACK: '#0c0c0d',
  SEPERATOR_LIGHT: 'rgba(39, 42, 46, 0.8)',
  COMPLEMENTARY_COLORS_HEART_RED: '#ed4a6b',
} as const;

/** An older palette. All but `notificationSubHeaderColor` wait for a use. */
export const colors = {
  white: '#E8E9ED',
  black: '#0c0c0d',
  primaryBlue: '#0956e6',
  secondaryBlue: '#2B69D6',
  tertiaryBlue: '#1C53B3',
  footballYellow: '#ffbe43',
  badmintionRed: '#ff4350',
  cricketGreen: '#46d11b',
  basketBallPurple: '#eb1dd3',
  grey6d: '#6d6d6d',
  linearGradientBlueStart: '#2B69D632',
  linearGradientBlueStop: '#1C53B332',
  shimmerDarkColor: '#202226',
  shimmerDarkSecondaryColor: '#2b2e33',
  secondaryWhite: '#C7C7C7',
  borderImageColorForCut: '#121e35',
  headerColor: '#C7C7C7',
  borderAlertColor: '#272a2e',
  gameBoxColorForAlert: '#191A1C',
  notificationSubtitleColor: '#888E9C',
  notificationSubHeaderColor: '#6B799B',
  notificationSwitchColor: '#518CF0',
  notificationSwitchOffColor: '#3c485e',
  notificationSwitchOffBgColor: '#0c0c0d',
  accountTextLabelColor: '#6B799B',
  accountTextInputBackgroundColor: '#141A25',
  accountFavouriteSportBackgroundColor: '#2E3336CC',
  privacyBorderUnselectedStateColor: '#2E3336',
  disabledTextInputColor: '#888E9C',
  processTextColor: '#A3744E',
} as const;

/** Waits for a use. The strip of a swipeable pager with two tabs. */
export const tabbarStyles = {
  outerContainer: { flex: 1 },
  container: {
    flexDirection: 'row',
    width: '100%',
    height: 44,
    borderBottomWidth: 1,
    borderBottomColor: '#272A2E',
  },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: 18 },
  tabText: { ...text('Nexa-TextRegular', 16, 22), color: '#888E9C' },
  slider: {
    position: 'absolute',
    bottom: -1,
    height: 2,
    borderRadius: 2,
    backgroundColor: '#518CF0',
    zIndex: 1,
  },
} satisfies Record<string, ViewStyle | TextStyle>;

function text(fontFamily: string, fontSize: number, lineHeight: number, letterSpacing?: number) {
  return { fontFamily, fontSize, lineHeight, ...(letterSpacing !== undefined && { letterSpacing }) };
}

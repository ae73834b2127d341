import type { TextStyle } from 'react-native';
import { Typo } from './theme';

const text = (fontFamily: string, fontSize: number, lineHeight: number, color: string): TextStyle => ({
  fontFamily,
  fontSize,
  lineHeight,
  color,
});

/** The texts of bills, wallets, receipts and refunds. */
export const moneyText = {
  heading: text('Nexa-Bold', 19, 26.5, '#E1E2E5'),
  subTitle: text('Nexa-TextRegular', 16, 24, '#B4B4B8'),
  subTitleUnderlined: { ...text('Nexa-Bold', 16, 24, '#B4B4B8'), textDecorationLine: 'underline' },
  header: Typo.CAPITALS_NEXA_BOLD_13,
  itemTitle: text('Nexa-TextRegular', 16, 22, '#E1E2E5'),
  itemSubtitle: text('Nexa-TextRegular', 15, 21, '#B4B4B8'),
  paymentName: text('Nexa-Bold', 16, 24, '#C7C7C7'),
  button: text('Nexa-Bold', 16, 24, '#E8E9ED'),
  blue: { color: '#518CF0' },
  purple: { color: '#926CD5' },
} satisfies Record<string, TextStyle>;

/** What the split of a bill is done with. */
export const purple = ['#66459E', '#4A2C7D'] as const;

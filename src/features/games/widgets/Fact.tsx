import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** One thing to know about a game, on its card. */
export const FactLine = ({ icon, text }: { icon: string; text: string }) => (
  <View row ai="center" style={{ gap: 8 }}>
    <Picture name={icon} width={16} />
    <Text numberOfLines={1} f={1} style={styles.line}>
      {text}
    </Text>
  </View>
);

/** The same in an outline of its own, beside others. Its texts have the style `factText`. */
export const FactChip = ({ children }: { children: ReactNode }) => (
  <View row ai="center" style={styles.chip}>
    {children}
  </View>
);

/** What each player pays, in rupees. */
export const PriceChip = ({ price }: { price: number }) => (
  <FactChip>
    <Picture name="rupee_white_2" width={12} />
    <Text says={`₹${price} per player`} style={factText}>
      {`${price} /`}
    </Text>
    <Picture name="Person" width={13} />
  </FactChip>
);

export const factText = {
  fontFamily: 'Nexa-TextBold',
  fontSize: 13,
  lineHeight: 18,
  color: Colors.WHITE_WHITE_2,
};

const styles = StyleSheet.create({
  line: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
  chip: {
    height: 28,
    paddingHorizontal: 8,
    gap: 5,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 14,
  },
});

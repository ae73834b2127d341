import { StyleSheet } from 'react-native';
import type { Coupon, Offer } from '@/domain/records';
import { BottomSheet } from '@/ui/BottomSheet';
import { LineComponent } from '@/ui/LineComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { discountText, discountWindow, isCoupon, offerTerms } from '../offerTerms';

type OfferConditionsProps = {
  offer: Offer | Coupon;
  toggle: boolean;
  handleClose: () => void;
};

/** The sheet with an offer's or a coupon's terms. */
export const OfferConditions = ({ offer, toggle, handleClose }: OfferConditionsProps) => {
  const discount = discountText(offer);
  return (
    <BottomSheet visible={toggle} onBack={handleClose} label="Offer" slideOut={500} fadeOut={500}>
      <View ph={16} pt={28} pb={28}>
        {offer.special_offer && (
          <View as="flex-start" mb={16} style={styles.special}>
            <Text style={styles.specialText}>Special offer</Text>
          </View>
        )}
        <View row ai="center" mr={44} style={{ gap: 12 }}>
          <Picture name={iconOf(offer)} width={26} />
          <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
            {`Flat ${discount} off`}
          </Text>
        </View>
        <Text mt={12} style={styles.text}>
          {`Get ${discount} off ${discountWindow(offer)}`}
        </Text>
        <LineComponent style={{ marginVertical: 24 }} />
        <Text role="heading" mb={14} c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
          {'Terms & Conditions'}
        </Text>
        <View style={{ gap: 10 }}>
          {offerTerms(offer).map((term) => (
            <View key={term} row style={{ gap: 10 }}>
              <Text aria-hidden style={styles.text}>
                •
              </Text>
              <Text f={1} style={styles.text}>
                {term}
              </Text>
            </View>
          ))}
        </View>
        <View onPress={handleClose} testID="close" aria-label="Close" hitSlop={10} style={styles.close}>
          <Picture name="close" width={18} />
        </View>
      </View>
    </BottomSheet>
  );
};

const iconOf = (offer: Offer | Coupon) => {
  if (isCoupon(offer)) return 'coupon-discount-card';
  return offer.special_offer ? 'special-offer' : 'Offer1';
};

const styles = StyleSheet.create({
  special: {
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
    backgroundColor: 'rgba(255, 190, 67, 0.16)',
  },
  specialText: { fontFamily: 'Nexa-TextBold', fontSize: 13, lineHeight: 18, color: '#FFBE43' },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 23, color: Colors.WHITE_WHITE_2 },
  close: {
    position: 'absolute',
    top: 20,
    right: 16,
    width: 36,
    height: 36,
    borderRadius: 18,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.DARK_GREY,
  },
});

/*
 * Gathers a new card in one form state and, on Proceed, turns it into a payment for the session.
 * Edits to the fields run through change, which also takes away the last problem shown. Proceed
 * checks the form as a whole, and only a card without a problem and with a known brand is handed
 * to cardPayment, whose result goes to pay. Whether the card is saved is a state of its own,
 * beside the form.
 */
import { useRef, useState } from 'react';
import { Keyboard, StyleSheet, type TextInput } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { BottomSheet } from '@/ui/BottomSheet';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { Divider } from '@/ui/Divider';
import { PaymentField } from '@/ui/PaymentField';
import { PaymentFoot } from '@/ui/PaymentFoot';
import { Picture } from '@/ui/Picture';
import { SaveChoice } from '@/ui/SaveChoice';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { brandOf, type CardForm, cardNumberText, cardProblem, expiryText } from './cards';
import { cardPayment } from './sdk';
import { pay } from './session';
import { useOwnPurchase } from './useOwnPurchase';
import { PaymentFrame } from './widgets/PaymentFrame';
import { PaymentLogo } from './widgets/PaymentLogo';

/** Pays with a card that wasn't used before. Its number goes to the payment SDK and nowhere else. */
const AddCard = () => {
  const dispatch = useAppDispatch();
  const own = useOwnPurchase();
  // The fields hold text as it is shown, so the number may carry dashes here. They come out only
  // in proceed, on the way to the SDK.
  const [card, setCard] = useState<CardForm>({ number: '', name: '', expiry: '', code: '' });
  // An empty text means no problem, and then no alert is drawn.
  const [problem, setProblem] = useState('');
  const [isSaved, setSaved] = useState(true);
  const [isExplained, setExplained] = useState(false);
  // Targets for moving the focus from field to field. The card number has no ref, because nothing
  // here sends the focus back to it.
  const [name, expiry, code] = [useRef<TextInput>(null), useRef<TextInput>(null), useRef<TextInput>(null)];
  // Worked out anew from the number at each render, so it can't lag behind what is typed. It picks
  // the logo and the longest code the last field takes; while no brand is known, that field takes
  // four characters.
  const brand = brandOf(card.number);

  // Merges into the state before, not into the card of this render, so two changes in a row both
  // survive. A caller names only the part it changes.
  const change = (part: Partial<CardForm>) => {
    setCard((before) => ({ ...before, ...part }));
    setProblem('');
  };
  // The focus jumps to the code only at the moment the expiry becomes complete. Going from '12/3'
  // to '12/30' takes the length from 4 to 5 and jumps; a change that starts from five characters
  // leaves the focus where it is, so a full expiry can still be corrected.
  const changeExpiry = (typed: string) => {
    const text = expiryText(typed);
    change({ expiry: text });
    if (text.length === 5 && card.expiry.length < 5) code.current?.focus();
  };
  const proceed = () => {
    Keyboard.dismiss();
    // The date is taken at the press, so a form left open for long is judged by the present day.
    const found = cardProblem(card, new Date());
    // Set even when nothing was found, since the empty text clears an older alert.
    setProblem(found);
    // The brand is asked for separately because its name is part of the payment below.
    if (found || !brand) return;
    // '12/30' gives month '12' and year '30', both still text.
    const [cardExpMonth, cardExpYear] = card.expiry.split('/');
    const collect = cardPayment({
      paymentMethod: brand.name,
      cardNumber: card.number.replaceAll('-', ''),
      cardNickName: card.name,
      cardExpMonth,
      cardExpYear,
      cardSecurityCode: card.code,
      isSaved,
    });
    // The choice to save goes two ways: inside the card payment for the SDK, and to pay for the
    // session.
    dispatch(pay(collect, isSaved));
  };

  return (
    <PaymentFrame heading="Add New card" price={own?.order.price}>
      <View scroll f={1} cStyle={{ paddingHorizontal: 16, paddingTop: 36, paddingBottom: 24 }}>
        <View br={14} bg={Colors.BLACK_CARD_BLACK}>
          <View row ai="center" pr={14}>
            <PaymentField
              value={card.number}
              onChangeText={(typed) => change({ number: cardNumberText(typed) })}
              placeholder="Card Number"
              keyboardType="number-pad"
              autoComplete="cc-number"
              onSubmitEditing={() => name.current?.focus()}
              testID="card-number"
            />
            {brand && <PaymentLogo name={brand.name} otherwise="pay_card" size={32} />}
          </View>
          <Divider />
          <View row>
            <PaymentField
              ref={name}
              value={card.name}
              onChangeText={(text) => change({ name: text })}
              placeholder="Name on card"
              maxLength={46}
              autoCapitalize="words"
              autoComplete="cc-name"
              onSubmitEditing={() => expiry.current?.focus()}
              testID="card-name"
            />
          </View>
          <Divider />
          <View row>
            <PaymentField
              ref={expiry}
              value={card.expiry}
              onChangeText={changeExpiry}
              placeholder="Valid through"
              aria-label="Valid through, month and year"
              keyboardType="number-pad"
              autoComplete="cc-exp"
              onSubmitEditing={() => code.current?.focus()}
              testID="card-expiry"
            />
            <View w={1} bg="#272A2E" />
            <PaymentField
              ref={code}
              value={card.code}
              onChangeText={(typed) => change({ code: typed.replace(/\D/g, '') })}
              placeholder="CVV"
              keyboardType="number-pad"
              secureTextEntry
              maxLength={brand?.code.size ?? 4}
              autoComplete="cc-csc"
              testID="card-code"
            />
          </View>
        </View>
        {problem ? (
          <Text role="alert" mt={14} fs={14} lh={20} c="#E5606B">
            {problem}
          </Text>
        ) : null}
        <SaveChoice
          isSaved={isSaved}
          onChange={setSaved}
          testID="save-card"
          explained={{ name: 'Secure your card', onPress: () => setExplained(true) }}
        >
          <Text ff="Nexa-TextRegular" fs={15} lh={22} c={Colors.WHITE_WHITE_2}>
            {'Secure your card for seamless future payments. '}
            <Text ff="Nexa-TextBold" c={Colors.WHITE_WHITE_1}>
              Know more
            </Text>
          </Text>
        </SaveChoice>
      </View>
      <PaymentFoot text="Proceed" onPress={proceed} />
      <SavedCardsExplained visible={isExplained} onClose={() => setExplained(false)} />
    </PaymentFrame>
  );
};

export default AddCard;

/**
 * Declared below its user, which works because AddCard reads it only when it renders, after the
 * whole module has run. The visibility belongs to AddCard: both the button and going back merely
 * call onClose.
 */
const SavedCardsExplained = ({ visible, onClose }: { visible: boolean; onClose: () => void }) => (
  <BottomSheet visible={visible} onBack={onClose} label="Saved cards">
    <View ph={16} pt={28} pb={28} style={{ gap: 20 }}>
      <Text role="heading" mb={4} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
        You card will be tokenized and saved to enable easy transactions
      </Text>
      {[
        ['pay_secure', 'Upgraded payment security'],
        ['pay_card', 'No need to enter your card details everytime'],
      ].map(([icon, text]) => (
        <View key={icon} row ai="center" style={{ gap: 14 }}>
          <View center w={40} h={40} br={20} bw={1} bc="#2F3235">
            <Picture name={icon} width={20} />
          </View>
          <Text f={1} ff="Nexa-TextRegular" fs={16} lh={23} c={Colors.WHITE_WHITE_2}>
            {text}
          </Text>
        </View>
      ))}
      <View mt={16}>
        <CapsuleButton text="Got it" height={52} textstyles={styles.button} onPress={onClose} />
      </View>
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  button: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});

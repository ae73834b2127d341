import { useState } from 'react';
import { Keyboard, StyleSheet, TextInput } from 'react-native';
import { useAppDispatch } from '@/store/hooks';
import { Radio } from '@/ui/Radio';
import { Colors, Text, View } from '@/ui/UiKit';
import { WideCapsuleButton } from '@/ui/WideCapsuleButton';
import { brandOf, isSecurityCode } from '../cards';
import type { PaymentOption } from '../options';
import { type Collect, savedCardPayment } from '../sdk';
import { pay } from '../session';
import { PaymentLogo } from './PaymentLogo';

interface PaymentOptionItemProps {
  option: PaymentOption;
  selected: boolean;
  onSelect: () => void;
}

/** A way to pay. The chosen one has the button that does it, and a saved card asks for its security code. */
export const PaymentOptionItem = ({ option, selected, onSelect }: PaymentOptionItemProps) => {
  const { title, logo, button, collect, card } = option;
  const dispatch = useAppDispatch();
  return (
    <View>
      <View
        row
        ai="center"
        ph={16}
        pv={14}
        role="radio"
        aria-checked={selected}
        testID={title}
        // A card's brand stands only on its logo.
        aria-label={card ? undefined : title}
        onPress={onSelect}
        style={{ gap: 14 }}
      >
        <PaymentLogo name={logo} otherwise={card ? 'pay_card' : collect && 'pay_upi'} />
        <Text f={1} numberOfLines={1} ff="Nexa-Bold" fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
          {card ? `•••• ${title}` : title}
        </Text>
        <Radio checked={selected} />
      </View>
      {selected && (
        <View ph={16} pb={16} pl={card ? 16 : 66}>
          {card ? (
            <CardCode card={card} onPay={(paid) => dispatch(pay(paid))} />
          ) : (
            collect && (
              <WideCapsuleButton
                text={button.toUpperCase()}
                height={44}
                testID="payButton"
                textstyles={styles.button}
                onPress={() => dispatch(pay(collect))}
              />
            )
          )}
        </View>
      )}
    </View>
  );
};

interface CardCodeProps {
  card: NonNullable<PaymentOption['card']>;
  onPay: (collect: Collect) => void;
}

const CardCode = ({ card, onPay }: CardCodeProps) => {
  const [code, setCode] = useState('');
  const [isWrong, setWrong] = useState(false);
  const { name, size } = brandOf(card.card_isin)?.code ?? { name: 'CVV', size: 3 };
  const type = (typed: string) => {
    const digits = typed.replace(/\D/g, '');
    setCode(digits);
    setWrong(false);
    if (digits.length === size) Keyboard.dismiss();
  };
  const submit = () => {
    if (!isSecurityCode(code, size)) return setWrong(true);
    const { card_brand: paymentMethod, card_token: cardToken } = card;
    onPay(savedCardPayment({ paymentMethod, cardToken, cardSecurityCode: code }));
  };
  return (
    <>
      <View row ai="center" style={{ gap: 12 }}>
        <TextInput
          value={code}
          onChangeText={type}
          placeholder={name}
          aria-label={name}
          placeholderTextColor={Colors.WHITE_WHITE_3}
          keyboardType="number-pad"
          secureTextEntry
          autoComplete="off"
          maxLength={size}
          allowFontScaling={false}
          testID="security-code"
          style={styles.code}
        />
        <View f={1}>
          <WideCapsuleButton
            text="PROCEED TO PAY"
            height={44}
            testID="payButton"
            disabled={!code}
            colors={code ? undefined : ['#2E3336', '#2E3336']}
            textstyles={styles.button}
            onPress={submit}
          />
        </View>
      </View>
      {isWrong && <Text role="alert" mt={8} fs={14} lh={20} c="#E5606B">{`Invalid ${name}`}</Text>}
    </>
  );
};

const styles = StyleSheet.create({
  button: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  code: {
    width: 76,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: '#2F3235',
    textAlign: 'center',
    fontFamily: 'Nexa-TextBold',
    fontSize: 16,
    color: Colors.WHITE_WHITE_1,
  },
});

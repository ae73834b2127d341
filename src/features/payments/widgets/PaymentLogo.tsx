import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';

/** Letters and ground of the names that players know, in small letters. */
const marks: Record<string, [letters: string, ground: string] | undefined> = {
  visa: ['VISA', '#1A3D8F'],
  mastercard: ['MC', '#B3392B'],
  rupay: ['RuPay', '#1F7A4D'],
  amex: ['AMEX', '#2E6FB7'],
  'american express': ['AMEX', '#2E6FB7'],
  maestro: ['Ma', '#6A4BB5'],
  diners: ['DC', '#345A7A'],
  discover: ['Di', '#B5622B'],
  jcb: ['JCB', '#2F6B45'],
  'google pay': ['G', '#3B6FD6'],
  googlepay: ['G', '#3B6FD6'],
  gpay: ['G', '#3B6FD6'],
  phonepe: ['Pe', '#5B2F9B'],
  paytm: ['Ptm', '#1B7FBF'],
  'amazon pay': ['a', '#9A6A1D'],
  lazypay: ['LP', '#8C2F52'],
  simpl: ['S', '#1E8080'],
  'bajajfinserv emi': ['BF', '#2C5C94'],
  'bajaj pay wallet': ['BP', '#2C5C94'],
  'airtel money': ['AM', '#A8323A'],
  freecharge: ['FC', '#B0582A'],
  jiomoney: ['Jio', '#2B4AA0'],
  'mobikwik | zip (paylater)': ['MK', '#2A62A8'],
  'ola money': ['Ola', '#4F7A2A'],
  payzapp: ['PZ', '#27608A'],
  'sbi buddy': ['SB', '#2A6FAF'],
  'hdfc bank': ['HD', '#1D4E93'],
  'state bank of india': ['SBI', '#2A6FAF'],
  'icici netbanking': ['IC', '#A4502A'],
  'icici bank corporate': ['ICC', '#A4502A'],
  'axis bank': ['AX', '#8B2552'],
  'kotak bank': ['KO', '#B0353C'],
  'yes bank': ['YES', '#2456A0'],
  'karur vysya': ['KV', '#2E7048'],
  'indian overseas bank': ['IOB', '#34509A'],
  'standard chartered bank': ['SC', '#1F7F6B'],
  'federal bank': ['FB', '#3A5A8C'],
};

interface PaymentLogoProps {
  /** A card's brand, a bank, a wallet or a UPI app, in any letter case. */
  name: string;
  /** Stands for a name without a mark. */
  otherwise?: 'pay_bank' | 'pay_card' | 'pay_upi' | 'pay_wallet' | 'pay_new';
  size?: number;
}

/** How players recognise what they pay with. */
export const PaymentLogo = ({ name, otherwise = 'pay_upi', size = 36 }: PaymentLogoProps) => {
  const [letters, ground] = marks[name.toLowerCase()] ?? ['', '#272A2E'];
  return (
    <View center w={size} h={size} br={size / 2} bg={ground}>
      {letters ? (
        <Text ff="Nexa-ExtraBold" fs={letters.length > 3 ? size / 4 : size / 2.8} c={Colors.WHITE_WHITE_1}>
          {letters}
        </Text>
      ) : (
        <Picture name={otherwise} width={size / 2} />
      )}
    </View>
  );
};

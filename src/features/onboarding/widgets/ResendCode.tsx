import { StyleSheet } from 'react-native';
import { maskedEmail } from '@/domain/email';
import type { UserRecord } from '@/domain/records';
import { BottomSheet } from '@/ui/BottomSheet';
import { CapsuleButton } from '@/ui/CapsuleButton';
import { Radio } from '@/ui/Radio';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface ResendCodeProps {
  visible: boolean;
  account: UserRecord;
  /** Between a text message and an e-mail. */
  mayChoose: boolean;
  byEmail: boolean;
  /** Turns to the other of the two. */
  onChoose: () => void;
  onClose: () => void;
  onSend: () => void;
}

/** Asks whether, and which way, another code shall be sent. */
export const ResendCode = ({
  visible,
  account,
  mayChoose,
  byEmail,
  onChoose,
  onClose,
  onSend,
}: ResendCodeProps) => (
  <BottomSheet
    visible={visible}
    onBack={onClose}
    label="Resend code?"
    backdrop="rgba(24, 26, 28, 0.8)"
    slideOut={300}
    fadeOut={300}
  >
    <View ph={16} pt={28} pb={28}>
      <Text role="heading" style={styles.title}>
        Resend code?
      </Text>
      {mayChoose ? (
        <View mt={20} style={styles.choices} role="radiogroup">
          <Choice
            testID="rc_vyn_sms_next"
            label="Resend code via SMS"
            target={account.phone}
            chosen={!byEmail}
            onPress={onChoose}
          />
          <Choice
            testID="rc_vyn_mailText"
            label="Resend code via email"
            target={maskedEmail(account.email)}
            chosen={byEmail}
            onPress={onChoose}
          />
        </View>
      ) : (
        <Text style={styles.text}>Resend code via SMS to +91 {account.phone}</Text>
      )}
      <View row mt={32} style={styles.buttons}>
        <View center f={1} h={52} onPress={onClose} testID="rc_cancelButton" style={styles.cancel}>
          <Text style={styles.label}>Cancel</Text>
        </View>
        <View f={1}>
          <CapsuleButton
            text="Send"
            testID="resend-otp-button"
            height={52}
            type="popup"
            textstyles={styles.label}
            onPress={onSend}
          />
        </View>
      </View>
    </View>
  </BottomSheet>
);

interface ChoiceProps {
  testID: string;
  label: string;
  /** Where the code would go. */
  target: string;
  chosen: boolean;
  onPress: () => void;
}

const Choice = ({ testID, label, target, chosen, onPress }: ChoiceProps) => (
  <View
    row
    ai="center"
    role="radio"
    aria-checked={chosen}
    testID={testID}
    onPress={onPress}
    style={[styles.choice, chosen && styles.chosen]}
  >
    <Radio checked={chosen} />
    <View f={1}>
      <Text style={styles.label}>{label}</Text>
      <Text numberOfLines={1} style={styles.target}>
        {target}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  title: { ...Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1, color: Colors.WHITE_WHITE_1 },
  text: { marginTop: 12, fontSize: 16, lineHeight: 26, color: Colors.WHITE_WHITE_2 },
  choices: { gap: 12 },
  choice: {
    padding: 16,
    gap: 14,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 16,
    backgroundColor: '#141619',
  },
  chosen: { borderColor: Colors.BLUE_BLUE_1 },
  target: { marginTop: 2, fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
  buttons: { gap: 12 },
  cancel: { borderWidth: 1, borderColor: '#2F3235', borderRadius: 32 },
  label: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
});

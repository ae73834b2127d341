import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { isCode, isWrongCode, resendWait } from '@/features/onboarding/codes';
import { useCountdown } from '@/features/onboarding/useCountdown';
import { back, go, thisScreen, useParams } from '@/platform/navigation';
import { alterUserEmail, modifyUser1, verifyEmailCode } from '@/store/actions/account';
import { useAppDispatch, useUserId } from '@/store/hooks';
import { EditFrame } from '@/ui/EditFrame';
import { ModalComponent } from '@/ui/ModalComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';
import { CodeField } from './widgets/CodeField';

/** Asks for the code that was sent to the new address. */
const EmailOTP = () => {
  const { email, isSaved } = useParams('EmailOTP');
  const dispatch = useAppDispatch();
  const userId = useUserId();
  const [code, setCode] = useState('');
  const [isWrong, setWrong] = useState(false);
  const [asksResend, setAsksResend] = useState(false);
  const { left, start } = useCountdown(resendWait);
  const { isBusy, failure, forgetFailure, run } = useTask();
  const address = email.toLowerCase();

  useEffect(start, []);

  const confirm = () =>
    run(async () => {
      const isStillOpen = thisScreen();
      const checked = await verifyEmailCode(userId, address, code);
      if (!checked.ok) {
        const isRefused = isWrongCode(checked);
        setWrong(isRefused);
        return isRefused ? undefined : checked;
      }
      const saved = await dispatch(modifyUser1(userId, { email: address, email_status: true }));
      if (!saved.ok || !isStillOpen()) return saved;
      if (isSaved) back();
      else go('AlterProfile');
      return saved;
    });
  const resend = () => {
    setAsksResend(false);
    run(async () => {
      const answer = await alterUserEmail(userId, address);
      if (answer.ok) start();
      return answer;
    });
  };

  return (
    <EditFrame heading="Email" ready={isCode(code)} onSave={confirm} isBusy={isBusy} failure={failure}>
      <Text mt={16} mb={28} fs={16} lh={24} c={Colors.WHITE_WHITE_2}>
        {`A code has been sent to ${email}. Please enter the code to verify your email.`}
      </Text>
      <CodeField
        code={code}
        onChange={(typed) => {
          setCode(typed);
          setWrong(false);
          forgetFailure();
        }}
      />
      {isWrong && (
        <Text role="alert" style={styles.fault}>
          Invalid Code
        </Text>
      )}
      <View row mt={28}>
        <Text lh={20} c={Colors.WHITE_WHITE_3}>
          {'Didnt get it? '}
        </Text>
        {left > 0 ? (
          <Text lh={20} c={Colors.WHITE_WHITE_3}>{`Tap to resend in ${left}`}</Text>
        ) : (
          <Text role="link" onPress={() => setAsksResend(true)} ul lh={20} c={Colors.BLUE_BLUE_1}>
            Tap to resend
          </Text>
        )}
      </View>
      <ModalComponent
        valid={asksResend}
        heading="Resend code?"
        body_1={`Resend code to ${email}`}
        button_text_1="Cancel"
        button_text_2="Send"
        cancel={() => setAsksResend(false)}
        continue={resend}
        onBackPress={() => setAsksResend(false)}
      />
    </EditFrame>
  );
};

const styles = StyleSheet.create({
  fault: { marginTop: 14, fontSize: 15, lineHeight: 22, color: '#F0707A' },
});

export default EmailOTP;

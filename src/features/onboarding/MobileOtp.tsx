import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { maskedEmail } from '@/domain/email';
import { nextSignupStep } from '@/domain/signup';
import { openStep } from '@/store/actions/account';
import { resendOtp, resendViaEmail, verifyOTP1, verifyOtpNewUser } from '@/store/actions/session';
import { NextLine } from '@/ui/NextButton';
import { StepField } from '@/ui/StepField';
import { Colors, Text, View } from '@/ui/UiKit';
import { codeFrom, isCode, isWrongCode, resendWait } from './codes';
import { codeAccepted, codeRefused, resendAsked } from './events';
import { useCountdown } from './useCountdown';
import { useStep } from './useStep';
import { ResendCode } from './widgets/ResendCode';
import { ShowSuccessMessage } from './widgets/ShowSuccessMessage';
import { StepFrame } from './widgets/StepFrame';

const MobileOtp = () => {
  const { dispatch, user: account, isBusy, failure, forgetFailure, run } = useStep();
  const [code, setCode] = useState('');
  /** It has signed the player in, and counts no second time for who comes back here. */
  const [isUsed, setUsed] = useState(false);
  const [asksResend, setAsksResend] = useState(false);
  const [byEmail, setByEmail] = useState(false);
  const [sentByEmail, setSentByEmail] = useState(false);
  const [advice, setAdvice] = useState('');
  const countdown = useCountdown(resendWait);
  const ready = isCode(code);
  const mayChoose = Boolean(account.handle && account.email_status);

  useEffect(() => {
    if (!advice) return;
    const timer = setTimeout(() => setAdvice(''), 5000);
    return () => clearTimeout(timer);
  }, [advice]);

  const verify = () => {
    if (!ready) return;
    if (isUsed) return openStep(nextSignupStep(account));
    // It would hide what is wrong with the code.
    setAdvice('');
    run(async () => {
      const signIn = account.handle ? verifyOTP1 : verifyOtpNewUser;
      const answer = await dispatch(signIn(account.phone, code));
      setUsed(answer.ok);
      if (answer.ok) codeAccepted(account);
      else codeRefused(account.phone);
      return !answer.ok && isWrongCode(answer) ? { ...answer, message: refused } : answer;
    });
  };

  const askResend = () => {
    Keyboard.dismiss();
    forgetFailure();
    setAdvice('');
    setAsksResend(true);
  };

  const resend = () =>
    run(async () => {
      countdown.start();
      setAsksResend(false);
      if (mayChoose) resendAsked(account, byEmail);
      const answer = await dispatch((byEmail ? resendViaEmail : resendOtp)(account.phone));
      if (answer.ok) {
        setUsed(false);
        setSentByEmail(byEmail);
        setAdvice(byEmail ? emailAdvice : textAdvice);
      }
      return answer;
    });

  return (
    <>
      <StepFrame
        title="Verify your number"
        text={
          sentByEmail
            ? `Enter the code we’ve sent by mail to \n${maskedEmail(account.email)}.`
            : `Enter the code we’ve sent by text to \n+91 ${account.phone}.`
        }
        error={failure}
        errorTime={4500}
        loading={isBusy}
        bottom={
          <NextLine
            note={<ResendLine left={countdown.left} onPress={askResend} />}
            ready={ready}
            onPress={verify}
          />
        }
      >
        <View testID="otpInputBox">
          <StepField
            testID="otp-input"
            aria-label="Code"
            value={code}
            keyboardType="phone-pad"
            autoComplete="one-time-code"
            textContentType="oneTimeCode"
            selectionColor="white"
            onChangeText={(text) => {
              setCode(codeFrom(text));
              forgetFailure();
            }}
            onSubmitEditing={verify}
            style={styles.code}
          />
        </View>
      </StepFrame>
      {advice ? <ShowSuccessMessage header="Code resent" message={advice} /> : null}
      <ResendCode
        visible={asksResend}
        account={account}
        mayChoose={mayChoose}
        byEmail={byEmail}
        onChoose={() => {
          setByEmail(!byEmail);
          setSentByEmail(false);
        }}
        onClose={() => setAsksResend(false)}
        onSend={resend}
      />
    </>
  );
};

const refused = 'The code you entered is invalid. Please try again';
const textAdvice = "If you still don’t receive it, check whether you've entered the correct phone number.";
const emailAdvice = 'Wait for a moment and refresh your inbox.';

const ResendLine = ({ left, onPress }: { left: number; onPress: () => void }) =>
  left > 0 ? (
    <Text style={styles.note}>
      Still didn't get it?{' '}
      <Text testID="resendLink" style={styles.note}>
        Tap to resend in 0:{left}s
      </Text>
    </Text>
  ) : (
    <Text style={styles.note}>
      Didn't get it?{' '}
      <Text role="link" testID="resendLink" onPress={onPress} style={[styles.note, styles.link]}>
        Tap to resend.
      </Text>
    </Text>
  );

const styles = StyleSheet.create({
  // The blank after the last digit would push the code off the middle.
  code: { paddingLeft: 18, fontSize: 26, letterSpacing: 18, textAlign: 'center' },
  note: { lineHeight: 20, color: Colors.WHITE_WHITE_3 },
  link: { color: Colors.BLUE_BLUE_1 },
});

export default MobileOtp;

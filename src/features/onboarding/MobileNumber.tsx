import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { go } from '@/platform/navigation';
import { sendOtp } from '@/store/actions/session';
import { NextLine } from '@/ui/NextButton';
import { StepField } from '@/ui/StepField';
import { Colors, Text } from '@/ui/UiKit';
import { forgetPlayer } from './actions';
import { isPhone, phoneFrom } from './codes';
import { numberEntered, policyOpened, termsOpened } from './events';
import { useStep } from './useStep';
import { StepFrame } from './widgets/StepFrame';

const MobileNumber = () => {
  const { dispatch, isBusy, failure, run } = useStep();
  const [phone, setPhone] = useState('');
  const ready = isPhone(phone);

  useEffect(() => {
    dispatch(forgetPlayer());
  }, [dispatch]);

  const send = () => {
    if (!ready) return;
    run(() => {
      numberEntered(phone);
      return dispatch(sendOtp(phone));
    });
  };

  return (
    <StepFrame
      title={'Enter your \nphone number'}
      error={failure}
      loading={isBusy}
      bottom={<NextLine note={<LegalNote />} ready={ready} onPress={send} />}
    >
      <StepField
        testID="phone-number-input"
        placeholder="Phone number"
        value={phone}
        keyboardType="number-pad"
        autoComplete="tel-national"
        onChangeText={(text) => setPhone(phoneFrom(text))}
        onSubmitEditing={send}
        style={styles.number}
        left={
          <>
            <Text style={styles.prefix}>+91</Text>
            <Text aria-hidden style={styles.separator}>
              |
            </Text>
          </>
        }
      />
    </StepFrame>
  );
};

const LegalNote = () => {
  const openTerms = () => {
    termsOpened();
    go('TermsandPrivacy');
  };
  const openPolicy = () => {
    policyOpened();
    go('PrivacyPolicy');
  };
  return (
    <Text style={styles.note}>
      By entering your number, you’re agreeing to our{' '}
      <Text role="link" style={styles.link} onPress={openTerms}>
        Terms of service
      </Text>{' '}
      &{' '}
      <Text role="link" style={styles.link} onPress={openPolicy}>
        Privacy Policy
      </Text>
    </Text>
  );
};

const styles = StyleSheet.create({
  number: { letterSpacing: 1 },
  prefix: { fontFamily: 'Nexa-Bold', fontSize: 19, lineHeight: 26, color: Colors.WHITE_WHITE_1 },
  separator: { fontSize: 20, lineHeight: 26, color: Colors.ICON_COLORS_ICON_DARK_BLUE },
  note: { lineHeight: 20, color: Colors.WHITE_WHITE_3 },
  link: { lineHeight: 20, color: Colors.BLUE_BLUE_1, textDecorationLine: 'underline' },
});

export default MobileNumber;

/*
 * Shows a countdown while the player approves the request elsewhere, with a way to cancel. The
 * screen holds only whether the question about cancelling is up; the time lives in Donut, so a
 * tick each second renders the ring and its digits, not the whole screen.
 */
import { useEffect, useState } from 'react';
import { back } from '@/platform/navigation';
import { DonutLoader } from '@/ui/DonutLoader';
import { ModalComponent } from '@/ui/ModalComponent';
import { Colors, Text, View } from '@/ui/UiKit';
import { PaymentFrame } from './widgets/PaymentFrame';

/** Waits with the player for the approval in their UPI app. */
const AddUPITimer = () => {
  const [isAsked, setAsked] = useState(false);
  // Shared by "No", "Yes" and the back button, so the question goes down the same way each time.
  const close = () => setAsked(false);
  return (
    <PaymentFrame heading="Add new UPI ID" timer={false}>
      <View f={1} ai="center" ph={32} pt={56}>
        <Donut />
        <Text mt={32} ta="center" ff="Nexa-Bold" fs={17} lh={25} c={Colors.WHITE_WHITE_1}>
          Open your UPI app to approve the payment request before the timer runs out.
        </Text>
      </View>
      <View ai="center" ph={24} pb={40} style={{ gap: 20 }}>
        <Text ta="center" fs={13} lh={19} c={Colors.WHITE_WHITE_3}>
          <Text c={Colors.WHITE_WHITE_2}>Note:</Text>
          {' Do not hit back or close this screen until the transaction id complete'}
        </Text>
        <Text
          role="button"
          ff="Nexa-Bold"
          fs={16}
          lh={24}
          c={Colors.BLUE_BLUE_1}
          onPress={() => setAsked(true)}
        >
          Cancel Payment
        </Text>
      </View>
      <ModalComponent
        valid={isAsked}
        heading="Are you sure you want to cancel the payment?"
        body_1="This payment request will get cancelled only if you have not completed the payment."
        button_text_1="No"
        cancel={close}
        button_text_2="Yes"
        continue={() => {
          // The question closes before the screen is left, so it isn't still up should the screen
          // stay mounted.
          close();
          back();
        }}
        onBackPress={close}
      />
    </PaymentFrame>
  );
};

export default AddUPITimer;

/** Seconds in which the request can be approved. */
const duration = 100;

/** A countdown whose ring fills as time runs out. */
const Donut = () => {
  // Counts whole seconds from the full duration and starts over whenever Donut is mounted anew.
  const [left, setLeft] = useState(duration);
  useEffect(() => {
    // Each tick works from the value before, so the effect needs no dependencies and one interval
    // serves the whole life of the ring. Math.max stops the count at 0, and no negative time is
    // drawn.
    const clock = setInterval(() => setLeft((before) => Math.max(0, before - 1)), 1000);
    return () => clearInterval(clock);
  }, []);
  // With 75 of 100 seconds left, progress is 75 and the digits read 01:15: 75 / 60 rounded down is
  // 1, the rest is 15, and both are padded to two places.
  return (
    <View center>
      <DonutLoader radius={72} strokeWidth={8} color="#E5606B" progress={(left * 100) / duration} />
      <View center absolute>
        <Text ff="Nexa-ExtraBold" fs={24} lh={30} c={Colors.WHITE_WHITE_1}>
          {[Math.floor(left / 60), left % 60].map((part) => `${part}`.padStart(2, '0')).join(':')}
        </Text>
        <Text fs={12} lh={17} c={Colors.WHITE_WHITE_3}>
          mins remaining
        </Text>
      </View>
    </View>
  );
};

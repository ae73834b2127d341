import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { UserRecord } from '@/domain/records';
import { back } from '@/platform/navigation';
import { useAppDispatch, useAppSelector, useUser } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { useDeviceWidth } from '@/ui/Device';
import { Divider } from '@/ui/Divider';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { splitExplainerLeft } from './events';

/** How the bill of a game is split once it was played. All figures are samples, which no screen reader reads out. */
const SplitPaymentScreen = () => {
  const dispatch = useAppDispatch();
  const user = useUser();
  const bookingId = useAppSelector(({ bookingReducer }) => bookingReducer.block[0]?.booking_id);
  useEffect(
    () => () => {
      dispatch(splitExplainerLeft(bookingId));
    },
    [],
  );
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Split payments" onPress={() => back()} />
      <View scroll f={1} cStyle={styles.page}>
        <Step1 />
        <Divider />
        <Step2 />
        <Divider />
        <Step3 user={user} />
      </View>
    </View>
  );
};

export default SplitPaymentScreen;

const Step1 = () => (
  <View>
    <Picture name="splitup" width={32} tint={purple} />
    <Text role="heading" mt={12} mb={28} style={styles.title}>
      Splitting the bill has never been this easy!
    </Text>
    <Step tag="STEP 1" text="After your game is done and you’re ready to settle the bill, hit split payment.">
      <View aria-hidden center style={styles.panel}>
        <View row center style={styles.pill}>
          <Text style={styles.pillText}>Split payment</Text>
          <Picture name="front-button-white" width={16} />
        </View>
      </View>
    </Step>
  </View>
);

const Step2 = () => (
  <Step tag="STEP 2" text="Set the number of players you want to split the bill with.">
    <View aria-hidden style={styles.panel}>
      <View row>
        {['10', '11', '12', '13', '14'].map((count) => (
          <Text key={count} f={1} style={[styles.count, count === '12' && styles.chosen]}>
            {count}
          </Text>
        ))}
      </View>
      <View row ai="center" mt={16}>
        <View style={styles.track} />
        {[1, 2, 3, 4, 5].map((dot) => (
          <View key={dot} f={1} center h={24}>
            <View style={[styles.dot, dot === 3 && styles.knob]} />
          </View>
        ))}
      </View>
    </View>
  </Step>
);

const Step3 = ({ user }: { user: UserRecord }) => (
  <Step tag="STEP 3" text="Voila! All players in the game can pay their share directly on the app.">
    <Text aria-hidden mt={24} mb={12} style={styles.label}>
      Payments received
    </Text>
    <View aria-hidden>
      <View pointerEvents="none" style={styles.ground}>
        <Picture name="g_bg" width={useDeviceWidth()} />
      </View>
      <View style={styles.card}>
        <Player picture={user.profile_picture} name={user.handle} />
        <Player figure="user_1" name="Nila" />
        <Player figure="user_2" name="Kabir" />
        <Player figure="user_3" name="Tara" />
        <Divider />
        <View row jc="space-between">
          <Text style={styles.name}>Total paid</Text>
          <Text style={[styles.amount, { color: purple }]}>₹213</Text>
        </View>
      </View>
    </View>
    <Text mt={28} mb={16} style={styles.text}>
      Any excess amount paid by you while making the booking will get refunded.
    </Text>
    <View aria-hidden style={[styles.card, styles.torn]}>
      <Player picture={user.profile_picture} name={user.handle} before="₹250" />
      <Text style={styles.note}>{'Extra amount of Rs. 37 has been\nrefunded.'}</Text>
      <Text style={[styles.note, { color: Colors.BLUE_BLUE_1 }]}>Track refund</Text>
      <View style={styles.edge}>
        <Picture name="bill_bg" />
      </View>
    </View>
  </Step>
);

interface StepProps {
  tag: string;
  text: string;
  children: ReactNode;
}

const Step = ({ tag, text, children }: StepProps) => (
  <View>
    <Text style={styles.tag}>{tag}</Text>
    <Text mt={14} style={styles.text}>
      {text}
    </Text>
    {children}
  </View>
);

interface PlayerProps {
  name: string;
  /** A photo, or the name of a drawing. */
  picture?: string;
  figure?: string;
  /** What was paid first. */
  before?: string;
}

const Player = ({ name, picture, figure = 'empty_user_profile', before }: PlayerProps) => (
  <View row ai="center" style={{ gap: 12 }}>
    <CircularImage url={picture} size={36} defaultImage={figure} />
    <Text f={1} numberOfLines={1} style={styles.name}>
      {name}
    </Text>
    {before && <Text style={styles.before}>{before}</Text>}
    <Text style={styles.amount}>₹213</Text>
  </View>
);

const purple = '#9B7BEA';

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 56, gap: 32 },
  title: { fontFamily: 'Nexa-ExtraBold', fontSize: 24, lineHeight: 32, color: Colors.WHITE_WHITE_1 },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '#272A2E',
    fontFamily: 'Nexa-Bold',
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 0.6,
    color: Colors.WHITE_WHITE_2,
  },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_2 },
  panel: { marginTop: 20, padding: 24, borderRadius: 16, backgroundColor: '#131416' },
  pill: { height: 44, paddingHorizontal: 20, gap: 8, borderRadius: 22, backgroundColor: '#6E47D9' },
  pillText: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  count: {
    textAlign: 'center',
    fontFamily: 'Nexa-TextRegular',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_3,
  },
  chosen: { fontFamily: 'Nexa-TextExtraBold', color: Colors.WHITE_WHITE_1 },
  track: { position: 'absolute', left: '10%', right: '10%', height: 2, backgroundColor: '#34383D' },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#5A6580' },
  knob: { width: 22, height: 22, borderRadius: 11, backgroundColor: purple },
  label: {
    fontFamily: 'Nexa-Bold',
    fontSize: 12,
    lineHeight: 16,
    letterSpacing: 1,
    textTransform: 'uppercase',
    color: Colors.WHITE_WHITE_3,
  },
  card: { padding: 16, gap: 16, borderRadius: 16, backgroundColor: Colors.BLACK_CARD_BLACK },
  ground: { position: 'absolute', left: -16, bottom: -64 },
  torn: {
    paddingBottom: 36,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
    overflow: 'hidden',
  },
  edge: { position: 'absolute', left: 0, bottom: -1 },
  name: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 21, color: Colors.WHITE_WHITE_1 },
  amount: { fontFamily: 'Nexa-TextExtraBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  before: {
    fontFamily: 'Nexa-TextRegular',
    fontSize: 14,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_3,
    textDecorationLine: 'line-through',
  },
  note: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
});

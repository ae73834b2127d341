import { StyleSheet } from 'react-native';
import type { RefundPayout } from '@/domain/records';
import { Divider } from '@/ui/Divider';
import { moneyText } from '@/ui/moneyText';
import { Hint } from '@/ui/NoteBox';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { hintOf, type Step, stepsOf } from '../rules';

/** The way of a refund from its beginning on. */
export const TrackList = ({ refund }: { refund: RefundPayout }) => {
  const steps = stepsOf(refund);
  const hint = hintOf(refund);
  if (!hint && steps.length === 0) return null;
  return (
    <View style={{ gap: 24 }}>
      <Divider />
      <View>
        {steps.map((step, at) => (
          <TrackStep key={at} {...step} isLast={at === steps.length - 1} />
        ))}
      </View>
      {hint && <Hint {...hint} />}
    </View>
  );
};

const icons: Record<Step['state'], string> = { done: 'Booked', failed: 'cancelled', pending: 'Pending' };

const TrackStep = ({ state, title, text, time, isLast }: Step & { isLast: boolean }) => (
  <View row style={{ gap: 14 }}>
    <View ai="center">
      <Picture name={icons[state]} width={22} />
      {!isLast && <View f={1} w={1} bg="#2F3235" />}
    </View>
    <View f={1} pb={isLast ? 0 : 24} style={{ gap: 2 }}>
      <Text style={moneyText.itemTitle}>{title}</Text>
      {text ? <Text style={moneyText.itemSubtitle}>{text}</Text> : null}
      {time ? <Text style={styles.time}>{time}</Text> : null}
    </View>
  </View>
);

const styles = StyleSheet.create({
  time: { fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
});

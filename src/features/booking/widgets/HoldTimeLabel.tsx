import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAppSelector } from '@/store/hooks';
import { Text, View } from '@/ui/UiKit';

/** Waits for a use. How long slots are held, "2:00". The header's chip counts down. */
export const HoldTimeLabel = ({ handleTooltip }: { handleTooltip: () => void }) => {
  const block_time = useAppSelector(({ bookingReducer }) => bookingReducer.block_time);
  const [seconds] = useState(block_time || 300);
  const minutes = Math.floor(seconds / 60) % 60;
  return (
    <View center testID="timer" onPress={handleTooltip} style={styles.chip}>
      <Text style={styles.text}>{`${minutes}:${String(seconds % 60).padStart(2, '0')}`}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  chip: { height: 28, paddingHorizontal: 14, borderWidth: 1, borderColor: '#32462C', borderRadius: 14 },
  text: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 20, color: '#699C5A' },
});

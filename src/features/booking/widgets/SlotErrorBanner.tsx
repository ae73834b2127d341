import { StyleSheet } from 'react-native';
import { SaidAloud } from '@/ui/SaidAloud';
import { SlideFromTop } from '@/ui/SlideFromTop';
import { Colors, Text } from '@/ui/UiKit';
import { useInsets } from '@/ui/useInsets';

interface SlotErrorBannerProps {
  error_message_text: string;
  error_message_sub_text?: string;
}

/** Why the picked slots can't be booked. Whoever shows it takes it away again. */
export const SlotErrorBanner = ({ error_message_text, error_message_sub_text }: SlotErrorBannerProps) => {
  const { top } = useInsets();
  return (
    <SlideFromTop role="alert" style={[styles.banner, { paddingTop: Math.max(36, top) }]}>
      <SaidAloud words={[error_message_text, error_message_sub_text].filter(Boolean).join('. ')} />
      <Text style={styles.title}>Oh no!</Text>
      <Text style={styles.text}>{error_message_text}</Text>
      {error_message_sub_text ? <Text style={styles.text}>{error_message_sub_text}</Text> : null}
    </SlideFromTop>
  );
};

const styles = StyleSheet.create({
  banner: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    zIndex: 1001,
    paddingHorizontal: 20,
    paddingBottom: 16,
    backgroundColor: '#A52A2A',
  },
  title: { fontFamily: 'Nexa-Bold', fontSize: 18, lineHeight: 26, color: Colors.WHITE_WHITE_1 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 21, color: Colors.WHITE_WHITE_1 },
});

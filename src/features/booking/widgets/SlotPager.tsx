import { useLayoutEffect, useRef } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, StyleSheet } from 'react-native';
import type { SlotGroup } from '@/domain/records';
import { useDeviceWidth } from '@/ui/Device';
import { Picture } from '@/ui/Picture';
import { turnedByArrows } from '@/ui/turnedByArrows';
import { Colors, Text, View } from '@/ui/UiKit';
import type { Picked } from '../picked';
import { SlotGridPage, SlotGridShimmer } from './SlotGridPage';

interface SlotPagerProps {
  /** Four parts of a day. */
  slots: SlotGroup[];
  loading: boolean;
  /** 0 Twilight to 3 Evening. */
  current_page: number;
  handleCurrentPage: (page: number) => void;
  picked: Picked;
}

/** A day's half hours, one part of the day at a time. */
export const SlotPager = ({ slots, loading, current_page, handleCurrentPage, picked }: SlotPagerProps) => {
  const pages = useRef<ScrollView>(null);
  const width = useDeviceWidth();
  /** Where the pages are, or on their way to. */
  const shown = useRef(0);
  /** The pages follow a tab, not a finger. */
  const isLed = useRef(false);

  const bring = (page: number, animated: boolean) => {
    shown.current = page;
    isLed.current = true;
    pages.current?.scrollTo({ x: page * width, animated });
  };
  useLayoutEffect(() => {
    // Pages of another width lie elsewhere.
    pages.current?.scrollTo({ x: shown.current * width, animated: false });
  }, [width]);
  useLayoutEffect(() => {
    if (shown.current !== current_page) bring(current_page, false);
  }, [current_page]);

  const open = (page: number) => {
    if (page === current_page) return;
    bring(page, true);
    handleCurrentPage(page);
  };
  const settle = ({ nativeEvent: { contentOffset, layoutMeasurement } }: Scroll) => {
    // Covered by another screen, the browser gives the pages no width.
    if (layoutMeasurement.width === 0) return;
    const place = contentOffset.x / width;
    const page = Math.round(place);
    if (isLed.current && Math.abs(place - shown.current) < 0.02) isLed.current = false;
    if (isLed.current || page === shown.current || Math.abs(place - page) > 0.3) return;
    shown.current = page;
    handleCurrentPage(page);
  };

  return (
    <View>
      <View row role="tablist" {...turnedByArrows} style={styles.tabs}>
        {dayParts.map((part, at) => (
          <View
            key={part}
            row
            center
            role="tab"
            testID={part}
            aria-selected={at === current_page}
            ao={1}
            onPress={() => open(at)}
            style={[styles.tab, at === current_page && styles.open]}
          >
            {at === current_page && <Picture name={icons[at]} width={18} />}
            <Text style={[styles.label, at === current_page && styles.openLabel]}>{part}</Text>
          </View>
        ))}
      </View>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        testID="bookings1"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        contentContainerStyle={styles.pages}
        onScrollBeginDrag={() => {
          isLed.current = false;
        }}
        onScroll={settle}
      >
        {dayParts.map((part, at) => (
          <View key={part} w={width} ph={16}>
            {loading || !slots[at] ? (
              <SlotGridShimmer />
            ) : (
              <SlotGridPage item={slots[at].item} picked={picked} isOpen={at === current_page} />
            )}
          </View>
        ))}
      </ScrollView>
      <View row center mt={16} style={{ gap: 6 }}>
        {dayParts.map((part, at) => (
          <View key={part} w={6} h={6} br={3} bg={at === current_page ? Colors.WHITE_WHITE_1 : '#34383D'} />
        ))}
      </View>
    </View>
  );
};

type Scroll = NativeSyntheticEvent<NativeScrollEvent>;

const dayParts: SlotGroup['text'][] = ['Twilight', 'Morning', 'Noon', 'Evening'];
const icons = ['night', 'morning', 'noon', 'evening'];

const styles = StyleSheet.create({
  tabs: { justifyContent: 'space-between', paddingHorizontal: 16, marginBottom: 20 },
  tab: { height: 36, paddingHorizontal: 4, borderRadius: 18, gap: 6 },
  open: { paddingHorizontal: 12, backgroundColor: '#24272B' },
  label: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_3 },
  // Room for the frame of the keyboard's focus. Without it WebKit also cuts the lowest line where a page begins between pixels.
  pages: { paddingBottom: 4 },
  openLabel: { fontFamily: 'Nexa-TextBold', color: Colors.WHITE_WHITE_1 },
});

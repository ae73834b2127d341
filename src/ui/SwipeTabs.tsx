import { type ReactNode, useRef, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Device } from './Device';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

interface SwipeTabsProps {
  tabs: { title: string; content: ReactNode }[];
}

/** Pages side by side, to swipe through or to pick by their titles. */
export const SwipeTabs = ({ tabs }: SwipeTabsProps) => {
  const [current, setCurrent] = useState(0);
  const pages = useRef<ScrollView>(null);
  const { width } = Device;

  return (
    <View f={1}>
      <View row role="tablist" style={styles.titles}>
        {tabs.map(({ title }, index) => (
          <View
            key={title}
            role="tab"
            testID={title}
            aria-selected={index === current}
            onPress={() => pages.current?.scrollTo({ x: index * width })}
            style={[styles.title, index === current && styles.currentTitle]}
          >
            <Text
              fs={16}
              lh={22}
              ff={index === current ? 'Nexa-Bold' : 'Nexa-Regular'}
              c={index === current ? Colors.WHITE_WHITE_1 : Colors.WHITE_WHITE_3}
            >
              {title}
            </Text>
          </View>
        ))}
      </View>
      <ScrollView
        ref={pages}
        horizontal
        pagingEnabled
        keyboardShouldPersistTaps="always"
        keyboardDismissMode="on-drag"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        onScroll={({ nativeEvent }) => setCurrent(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {tabs.map(({ title, content }) => (
          <View key={title} w={width} style={styles.page}>
            {content}
          </View>
        ))}
      </ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  titles: { paddingHorizontal: 8, borderBottomWidth: 1, borderBottomColor: Colors.SEPERATOR_SEPERATOR },
  title: {
    paddingHorizontal: 12,
    paddingTop: 8,
    paddingBottom: 10,
    marginBottom: -1,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  currentTitle: { borderBottomColor: Colors.BLUE_BLUE_1 },
  // Lets a list on the page scroll: in the browser a page is otherwise as high as its content.
  page: { maxHeight: '100%' },
});

import { BottomTabBarHeightCallbackContext, type BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { CommonActions, useIsFocused } from '@react-navigation/native';
import { LinearGradient } from 'expo-linear-gradient';
import { useContext, useEffect, useState } from 'react';
import { Animated, Platform, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { bottomTabList } from './routes';
import { pressTab, useUnreadDots } from './tabActions';

/** Lies over the lower end of the five tabs, whose content fades out beneath it. */
export const BottomTabBar = ({ state, navigation }: BottomTabBarProps) => {
  const dispatch = useAppDispatch();
  const bottom = Math.max(useSafeAreaInsets().bottom, leastMargin);
  const slide = useSlide();
  useReportedHeight(rowHeight + bottom);

  const hasDot: Record<string, boolean> = {
    Lumo: useAppSelector(({ commonReducer }) => commonReducer.lumoNotification),
    Chat: useAppSelector(({ commonReducer }) => commonReducer.messageNotification),
    Alert: useAppSelector(({ commonReducer }) => commonReducer.alertNotification),
  };
  const current = state.routes[state.index].name;
  useUnreadDots(current);

  return (
    <Animated.View style={[styles.bar, slide]} pointerEvents="box-none">
      <LinearGradient
        colors={['rgba(12, 12, 13, 0)', Colors.BLACK_BG_BLACK]}
        locations={[0, 0.4]}
        style={StyleSheet.absoluteFill}
        pointerEvents="none"
      />
      <View row style={{ paddingTop: fadeHeight, paddingBottom: bottom }} pointerEvents="box-none">
        {state.routes.map(({ key, name }) => {
          const { title, icon } = bottomTabList.find((tab) => tab.name === name) ?? bottomTabList[0];
          const isFocused = name === current;
          const isUnread = hasDot[name] && !isFocused;

          const open = () =>
            navigation.dispatch({
              ...CommonActions.navigate(name, undefined, { merge: true }),
              target: state.key,
            });

          return (
            <Pressable
              key={key}
              testID={title}
              role="button"
              aria-label={isUnread ? `${title}, New` : undefined}
              // A phone's screen reader knows the one, a browser's the other.
              accessibilityState={{ selected: isFocused }}
              {...(isFocused && { 'aria-current': 'page' })}
              style={styles.tab}
              onPress={() => {
                dispatch(pressTab(name));
                const event = navigation.emit({ type: 'tabPress', target: key, canPreventDefault: true });
                if (!isFocused && !event.defaultPrevented) open();
              }}
              onLongPress={() => {
                navigation.emit({ type: 'tabLongPress', target: key });
                if (!isFocused) open();
              }}
            >
              <View>
                <Picture name={`tab_${icon}${isFocused ? '_active' : ''}`} width={27} height={27} />
                {isUnread && (
                  <View testID={`${title} dot`} style={[styles.dot, name === 'Alert' && styles.dotOnBell]} />
                )}
              </View>
              <Text
                numberOfLines={1}
                mt={4}
                fs={12}
                lh={15}
                c={isFocused ? Colors.WHITE_WHITE_1 : Colors.WHITE_2_5}
                ff={isFocused ? 'Nexa-Bold' : 'Nexa-Regular'}
              >
                {title}
              </Text>
            </Pressable>
          );
        })}
      </View>
    </Animated.View>
  );
};

const fadeHeight = 44;
const rowHeight = 56;
const leastMargin = 10;

/** Slides the bar in with the tabs, and out of sight once another screen covers them. */
const useSlide = () => {
  const isUncovered = useIsFocused();
  const [shown] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const move = Animated.timing(shown, {
      toValue: isUncovered ? 1 : 0,
      delay: isUncovered ? 200 : 500,
      duration: 180,
      useNativeDriver: Platform.OS !== 'web',
    });
    move.start();
    return () => move.stop();
  }, [isUncovered]);
  const translateY = shown.interpolate({ inputRange: [0, 1], outputRange: [fadeHeight + rowHeight, 0] });
  return { opacity: shown, transform: [{ translateY }] };
};

/** Screens keep their last lines free of the bar with `useBottomTabBarHeight`. */
const useReportedHeight = (height: number) => {
  const report = useContext(BottomTabBarHeightCallbackContext);
  useEffect(() => report?.(height), [height]);
};

const styles = StyleSheet.create({
  bar: { position: 'absolute', bottom: 0, left: 0, right: 0 },
  tab: { flex: 1, height: rowHeight, borderRadius: 14, alignItems: 'center', justifyContent: 'center' },
  // The border keeps it apart from the icon.
  dot: {
    position: 'absolute',
    top: -3,
    right: -3,
    width: 10,
    height: 10,
    borderRadius: 5,
    borderWidth: 2,
    borderColor: Colors.BLACK_BG_BLACK,
    backgroundColor: Colors.COMPLEMENTARY_COLORS_HEART_RED,
  },
  dotOnBell: { top: -1, right: 1 },
});

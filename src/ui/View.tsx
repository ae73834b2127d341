import type { ReactNode, Ref } from 'react';
import {
  type GestureResponderEvent,
  View as NativeView,
  type ViewProps as NativeViewProps,
  Platform,
  Pressable,
  type PressableProps,
  ScrollView,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { FadingView } from './FadingView';
import { keyboardDismissMode } from './keyboard';
import { pressedBySpace } from './pressedByKey';
import { type ShortStyles, spacing, takeShortStyles } from './shortStyles';

export interface ViewProps extends Omit<NativeViewProps, 'style'>, ShortStyles<typeof shortStyles> {
  children?: ReactNode;
  /** Comes last and wins over the short properties. */
  style?: StyleProp<ViewStyle>;
  ref?: Ref<NativeView>;
  /** Key among its siblings. */
  i?: string | number;
  row?: boolean;
  absolute?: boolean;
  /** Centres the content both ways. */
  center?: boolean;
  /** Bottom offset; unlike the others it counts when it is 0, too. */
  b?: ViewStyle['bottom'] | null;

  /** Fades in and out. Such a box takes no taps. `AnimatedView` moves otherwise, and brings the motion library with it. */
  animate?: boolean;
  /** How long it waits before it fades in. */
  delay?: number;

  scroll?: boolean;
  horizontal?: boolean;
  scrollIndicator?: boolean;
  cStyle?: StyleProp<ViewStyle>;
  /** Whether a tap reaches the content at once while the keyboard is open. */
  enableKeyboardTaps?: boolean;
  refreshControl?: ScrollViewProps['refreshControl'];
  onScroll?: ScrollViewProps['onScroll'];

  onPress?: PressableProps['onPress'];
  onLongPress?: PressableProps['onLongPress'];
  delayLongPress?: number;
  /** Opacity while pressed. */
  ao?: number;
  /** Whether what a button stands for is chosen. */
  'aria-pressed'?: boolean;
  disabled?: boolean;
  /** Does what the words beside it do: neither a screen reader nor the keyboard stops there. */
  isEcho?: boolean;
}

/** The kit's box: animated, scrolling or both, else pressable or plain. */
export const View = (props: ViewProps) => {
  const { style: short, rest } = takeShortStyles(props, shortStyles);
  const {
    i,
    row,
    absolute,
    center,
    b,
    style: ownStyle,
    animate,
    delay,
    scroll,
    horizontal = false,
    scrollIndicator = false,
    cStyle,
    enableKeyboardTaps = true,
    refreshControl,
    onScroll,
    onPress,
    onLongPress,
    delayLongPress,
    ao = 0.8,
    disabled = false,
    isEcho = false,
    ...native
  } = rest;
  const style: StyleProp<ViewStyle> = [
    row && styles.row,
    absolute && styles.absolute,
    short,
    b != null && { bottom: b },
    center && styles.center,
    ownStyle,
  ];

  const scroller = scroll && (
    <ScrollView
      key={i}
      {...(native as ScrollViewProps)}
      style={!animate && style}
      contentContainerStyle={cStyle}
      horizontal={horizontal}
      showsHorizontalScrollIndicator={scrollIndicator}
      showsVerticalScrollIndicator={scrollIndicator}
      keyboardShouldPersistTaps={enableKeyboardTaps ? 'always' : undefined}
      keyboardDismissMode={horizontal ? undefined : keyboardDismissMode}
      refreshControl={refreshControl}
      onScroll={onScroll}
      scrollEventThrottle={16}
    />
  );
  const animated = scroller ? { children: scroller } : native;

  if (animate) return <FadingView key={i} {...animated} style={style} delay={delay} />;
  if (scroller) return scroller;
  if (onPress || onLongPress) {
    return (
      <Pressable
        key={i}
        role="button"
        // A phone's screen reader knows nothing of `aria-pressed`.
        accessibilityState={{ selected: native['aria-pressed'] }}
        {...native}
        {...(native.role && pressedBySpace)}
        {...(isEcho && echo)}
        {...(onLongPress && lifted)}
        onPress={onPress}
        onLongPress={onLongPress}
        delayLongPress={delayLongPress}
        disabled={disabled}
        style={({ pressed }) => [
          (onLongPress || native.role) && styles.held,
          style,
          pressed && { opacity: ao },
        ]}
      >
        {Platform.OS === 'web' && typeof native.hitSlop === 'number' && (
          <RoomForThumb size={native.hitSlop} />
        )}
        {native.children}
      </Pressable>
    );
  }
  return <NativeView key={i} {...native} style={style} />;
};

/** The browser knows no `hitSlop`: there an unseen part of the button reaches beyond it. */
const RoomForThumb = ({ size }: { size: number }) => (
  <NativeView style={[styles.absolute, { top: -size, right: -size, bottom: -size, left: -size }]} />
);

/** On an iPhone tests would not find what is hidden; there the rest is enough. Android stops at every button. */
const echo = { 'aria-hidden': Platform.OS !== 'ios', accessible: false, tabIndex: -1 } as const;

/**
 * A finger that is held brings up a sheet below itself. Some browsers press that as it lifts, which would close the sheet.
 */
const lifted = Platform.OS === 'web' && {
  onTouchEnd: (event: GestureResponderEvent) => {
    const [{ clientX, clientY }] = (event.nativeEvent as unknown as TouchEvent).changedTouches;
    const top = document.elementFromPoint(clientX, clientY);
    if (event.cancelable && !(event.currentTarget as unknown as Node).contains(top)) event.preventDefault();
  },
};

const shortStyles = {
  ...spacing,
  h: 'height',
  minh: 'minHeight',
  w: 'width',
  bg: 'backgroundColor',
  jc: 'justifyContent',
  as: 'alignSelf',
  ai: 'alignItems',
  br: 'borderRadius',
  bc: 'borderColor',
  bw: 'borderWidth',
  bbw: 'borderBottomWidth',
  bbc: 'borderBottomColor',
  bs: 'borderStyle',
  blw: 'borderLeftWidth',
  blc: 'borderLeftColor',
  btw: 'borderTopWidth',
  btc: 'borderTopColor',
  e: 'elevation',
  zi: 'zIndex',
  r: 'right',
} as const;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  absolute: { position: 'absolute' },
  center: { justifyContent: 'center', alignItems: 'center' },
  // In a browser the finger that stays on it would select its text, too; only buttons are spared that.
  held: { userSelect: 'none' } as object,
});

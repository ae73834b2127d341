import { NavigationContext, useNavigation, usePreventRemove } from '@react-navigation/native';
import { type ContextType, type ReactNode, use, useEffect, useState, useSyncExternalStore } from 'react';
import {
  Animated,
  type ColorValue,
  Easing,
  KeyboardAvoidingView,
  Modal,
  Platform,
  type StyleProp,
  StyleSheet,
  type ViewStyle,
} from 'react-native';
import { Device } from './Device';
import { rememberPress } from './lastPress';
import { TapCatcher } from './TapCatcher';
import { Colors } from './theme';
import { useInsets } from './useInsets';
import { useTurn } from './useTurn';

interface BottomSheetProps {
  visible: boolean;
  /** Asked for by a tap beside the sheet, the phone's or the browser's back button, or Escape. */
  onBack?: () => void;
  /** The sheet has left the screen. Android doesn't tell. */
  onGone?: () => void;
  children?: ReactNode;
  /** What a screen reader calls the sheet. */
  label?: string;
  backdrop?: ColorValue;
  /** How long the sheet takes to leave, and how long its backdrop. */
  slideOut?: number;
  fadeOut?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * The frame of all sheets that slide up from the bottom. Whoever shows one also hides it; while another screen covers
 * its own it waits there.
 */
export const BottomSheet = ({
  visible: isWanted,
  onBack,
  onGone,
  children,
  label,
  backdrop = 'rgba(24,26,28,0.75)',
  slideOut = 400,
  fadeOut = 200,
  style,
}: BottomSheetProps) => {
  const { bottom } = useInsets();
  const screen = use(NavigationContext);
  const visible = useIsInFront(screen) && isWanted;
  const [height, setHeight] = useState(Device.height);
  const { present, slide, fade } = usePresence(visible, slideOut, fadeOut);
  const content = useWhile(visible, children);

  return (
    <>
      {visible && screen && Platform.OS === 'web' && <BrowserBack onBack={onBack} />}
      <Modal
        visible={present}
        transparent
        statusBarTranslucent
        navigationBarTranslucent
        onRequestClose={onBack}
        onDismiss={onGone}
        accessibilityLabel={label}
      >
        <KeyboardAvoidingView
          behavior="padding"
          // In the browser it lies outside of the app's own box.
          onStartShouldSetResponderCapture={rememberPress}
          // Whoever hears an iPhone can't tap beside the sheet, and draws a Z with two fingers.
          onAccessibilityEscape={onBack}
          style={styles.frame}
          pointerEvents={visible ? 'auto' : 'none'}
        >
          {/* No pressable, so that the keyboard's focus starts inside the sheet. */}
          <Animated.View
            testID="backdrop"
            onStartShouldSetResponder={() => true}
            onResponderRelease={onBack}
            style={[StyleSheet.absoluteFill, { backgroundColor: backdrop, opacity: fade }]}
          />
          <Animated.View
            onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
            style={[
              styles.sheet,
              { paddingBottom: bottom },
              style,
              {
                transform: [
                  { translateY: slide.interpolate({ inputRange: [0, 1], outputRange: [height, 0] }) },
                ],
              },
            ]}
          >
            {content}
          </Animated.View>
          {visible && <TapCatcher key={label} />}
        </KeyboardAvoidingView>
      </Modal>
    </>
  );
};

/** What belongs to no screen lies in front of all. */
const useIsInFront = (screen: ContextType<typeof NavigationContext>) =>
  useSyncExternalStore(
    (listener) => {
      const stops = [screen?.addListener('focus', listener), screen?.addListener('blur', listener)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    () => screen?.isFocused() ?? true,
  );

/** Keeps the sheet in place until it has slid away. */
const usePresence = (isWanted: boolean, slideOut: number, fadeOut: number) => {
  const [present, setPresent] = useState(false);
  const visible = useTurn(isWanted || present) && isWanted;
  const [slide] = useState(() => new Animated.Value(0));
  const [fade] = useState(() => new Animated.Value(0));
  const [stops, setStops] = useState(0);
  if (visible && !present) setPresent(true);

  useEffect(() => {
    let isCurrent = true;
    const move = (value: Animated.Value, duration: number) =>
      Animated.timing(value, {
        toValue: visible ? 1 : 0,
        duration,
        easing: visible ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
        useNativeDriver: Platform.OS !== 'web',
      });
    const movement = Animated.parallel([
      move(slide, visible ? 300 : slideOut),
      move(fade, visible ? 300 : fadeOut),
    ]);
    movement.start(({ finished }) => {
      if (!isCurrent) return;
      // React hides a screen while something on it loads, which stops its movements: this one begins again.
      if (!finished) setStops((count) => count + 1);
      else if (!visible) setPresent(false);
    });
    return () => {
      isCurrent = false;
      movement.stop();
    };
  }, [visible, slide, fade, slideOut, fadeOut, stops]);

  return { present, slide, fade };
};

/** Callers often empty the texts along with the flag: a leaving sheet keeps its last ones. */
const useWhile = (live: boolean, children: ReactNode) => {
  const [kept, setKept] = useState(children);
  if (live && kept !== children) setKept(children);
  return live ? children : kept;
};

/** The browser's back button closes the sheet first and the screen then. Phones tell the modal of theirs. */
const BrowserBack = ({ onBack }: { onBack?: () => void }) => {
  const navigation = useNavigation();
  usePreventRemove(true, ({ data }) => {
    if (window.event?.type === 'popstate') onBack?.();
    // The app itself moves on, whether or not the sheet is gone already.
    else navigation.dispatch(data.action);
  });
  return null;
};

const styles = StyleSheet.create({
  frame: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    width: '100%',
    maxHeight: '92%',
    overflow: 'hidden',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
});

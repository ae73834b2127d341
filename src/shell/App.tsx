import { DarkTheme, type InitialState, NavigationContainer } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { AppState, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { JuspayProvider } from '@/features/payments/JuspayProvider';
import { AFInit } from '@/platform/attribution';
import { writeBehindText } from '@/platform/cursor';
import { dragByMouse } from '@/platform/mouseDrag';
import { navigationRef } from '@/platform/navigation';
import { measureReachability, onReachability, type Reachability } from '@/platform/reachability';
import { wait } from '@/platform/wait';
import { latest } from '@/store/actions/latest';
import { store } from '@/store/store';
import { rememberPress } from '@/ui/lastPress';
import { ShortMessage } from '@/ui/ShortMessage';
import { Colors, Device } from '@/ui/UiKit';
import { linking } from './browserHistory';
import { ErrorBoundary } from './ErrorBoundary';
import { leadToSignIn } from './leadToSignIn';
import { useLinks } from './links';
import { OfflineScreen } from './OfflineScreen';
import { RootNavigator } from './RootNavigator';
import { Splash } from './Splash';
import { findStart, type Start } from './start';

interface Props {
  /** Opens the app at other screens than the splash. */
  initialState?: InitialState;
  /** Where it is known already, the first screen is the first thing drawn. */
  found?: Start;
}

export const App = ({ initialState, found }: Props) => {
  const reachability = useReachability();
  const [start, startAnew] = useStart(found);
  useLinks();
  useEffect(dragByMouse, []);
  useEffect(writeBehindText, []);
  useEffect(AFInit, []);
  return (
    <View
      onStartShouldSetResponderCapture={rememberPress}
      style={{ flex: 1, backgroundColor: Colors.BLACK_BG_BLACK }}
    >
      <ErrorBoundary
        onReset={() => {
          startAnew();
          measureReachability();
        }}
      >
        <Provider store={store}>
          {start ? (
            <SafeAreaProvider initialMetrics={initialWindowMetrics ?? withoutBars}>
              <NavigationContainer
                ref={navigationRef}
                theme={theme}
                linking={linking}
                documentTitle={{ enabled: false }}
                initialState={initialState ?? start.state}
                fallback={<Splash />}
                navigationInChildEnabled
                onUnhandledAction={leadToSignIn}
              >
                <JuspayProvider>
                  <RootNavigator />
                </JuspayProvider>
              </NavigationContainer>
            </SafeAreaProvider>
          ) : (
            <Splash />
          )}
        </Provider>
      </ErrorBoundary>
      <ShortMessage />
      {reachability !== 'online' && <OfflineScreen kind={reachability} onRetry={measureReachability} />}
    </View>
  );
};

/** A browser tells later, and nothing waits for that. */
const withoutBars = {
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
  frame: { x: 0, y: 0, width: Device.width, height: Device.height },
};

const theme = { ...DarkTheme, colors: { ...DarkTheme.colors, background: Colors.BLACK_BG_BLACK } };

/** Where the app begins, and a way to begin anew: whoever was signed out then may be a player by now. */
const useStart = (found?: Start) => {
  const [start, setStart] = useState(found);
  const startAnew = () => {
    setStart(undefined);
    findStart().then(setStart);
  };
  useEffect(() => {
    if (!found) startAnew();
  }, []);
  return [start, startAnew] as const;
};

const useReachability = () => {
  // Not known yet is no reason to cover the app.
  const [reachability, setReachability] = useState<Reachability>('online');
  useEffect(() => {
    const newState = latest();
    const stop = onReachability(async (now) => {
      const isLatest = newState();
      // Android says so of every network that it hasn't checked, until the backend has answered.
      if (now === 'unreachable') await wait(2000);
      if (isLatest()) setReachability(now);
    });
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active') measureReachability();
    });
    return () => {
      stop();
      subscription.remove();
    };
  }, []);
  return reachability;
};

import { useEffect, useState } from 'react';
import { Animated, Easing, Platform, StyleSheet } from 'react-native';
import { announce } from '@/platform/announce';
import { useParams } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { useOwnGame } from '@/store/useOwnGame';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, Device, View } from '@/ui/UiKit';
import { useNoWayBack } from '@/ui/useNoWayBack';
import { HostedSummary } from './widgets/HostedSummary';
import { HostingAnimation } from './widgets/HostingAnimation';

/** Celebrates a game that was hosted and booked, and then shows it. The checkout lies behind it for good. */
const GameSuccess = () => {
  const { game, failure, load } = useOwnGame(useParams('GameSuccess').gameId);
  useNoWayBack(game !== undefined);
  const [stage, setStage] = useState<'celebration' | 'change' | 'summary'>('celebration');
  const [opened] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // The celebration has no words.
    announce('Your slot is booked.');
    wait(3500).then(() => setStage('change'));
  }, []);
  useEffect(() => {
    if (stage !== 'change') return;
    const rise = Animated.timing(opened, {
      toValue: 1,
      duration: 1200,
      easing: Easing.bezier(0.25, 0.1, 0.25, 1),
      useNativeDriver: Platform.OS !== 'web',
    });
    rise.start(({ finished }) => finished && setStage('summary'));
    return () => rise.stop();
  }, [stage]);

  const moved = (from: number, to: number) => ({
    transform: [{ translateY: opened.interpolate({ inputRange: [0, 1], outputRange: [from, to] }) }],
  });
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent type />
      {/* A browser scrolls there if Tab is pressed meanwhile, and WebKit wouldn't scroll back. */}
      <View f={1} style={{ overflow: Platform.OS === 'web' && stage === 'summary' ? 'visible' : 'hidden' }}>
        {stage !== 'celebration' && game && (
          <Animated.View style={[{ flex: 1 }, moved(Device.height, 0)]}>
            <HostedSummary game={game} isBooked />
          </Animated.View>
        )}
        {stage !== 'celebration' && !game && failure && <LoadFailed message={failure} onRetry={load} />}
        {stage !== 'summary' && (
          <Animated.View style={[styles.celebration, moved(0, -1000)]} pointerEvents="none">
            <HostingAnimation sport={game?.sport_name} />
          </Animated.View>
        )}
      </View>
    </View>
  );
};

export default GameSuccess;

const styles = StyleSheet.create({ celebration: { ...StyleSheet.absoluteFill, paddingTop: 50 } });

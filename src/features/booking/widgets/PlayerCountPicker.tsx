import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import { FlatList, Platform, StyleSheet } from 'react-native';
import { inPlayers } from '@/domain/text';
import { announce } from '@/platform/announce';
import { useDeviceWidth } from '@/ui/Device';
import { Picture } from '@/ui/Picture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { turnedByArrows } from '@/ui/turnedByArrows';
import { Colors, Text, View } from '@/ui/UiKit';

interface PlayerCountPickerProps {
  players: number;
  setLimit: (count: number) => void;
  /** What each of them pays; nothing while that is being worked out, null when nobody knows it. */
  share?: number | null;
  /** No lower number can be chosen. */
  least?: number;
  onTooFew?: () => void;
  /** Of the bubble with the share. */
  color?: string;
}

/** A scale of players, with what each would pay under the chosen number. */
export const PlayerCountPicker = ({
  players,
  setLimit,
  share,
  least = 1,
  onTooFew,
  color = '#1C53B3',
}: PlayerCountPickerProps) => {
  const scale = useRef<FlatList<number>>(null);
  const width = Math.floor((useDeviceWidth() - 32) / shown);

  // The chosen number has the middle, and the same room at both sides.
  const centre = (animated: boolean) =>
    scale.current?.scrollToOffset({ offset: (Math.min(players, most) - 1) * width, animated });
  const isFirst = useRef(true);
  useEffect(() => {
    const timer = setTimeout(() => centre(!isFirst.current), isFirst.current ? 20 : 0);
    isFirst.current = false;
    return () => clearTimeout(timer);
  }, [players, width]);

  // It is worked out after the number was chosen, which is all that a screen reader has said by then.
  const said = useRef(players);
  useEffect(() => {
    if (!share || said.current === players) return;
    said.current = players;
    announce(perPlayer(share));
  }, [players, share]);

  return (
    <FlatList
      ref={scale}
      role="radiogroup"
      aria-label="Number of players"
      {...turnedByArrows}
      horizontal
      data={counts}
      keyExtractor={String}
      extraData={`${players} ${share} ${least}`}
      getItemLayout={(_, index) => ({ length: width, offset: (index + 2) * width, index })}
      initialNumToRender={most}
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: 2 * width }}
      style={{ height }}
      renderItem={({ item }) => {
        const isChosen = item === players;
        const choose = () => {
          if (item < least) onTooFew?.();
          else if (!isChosen) setLimit(item);
        };
        return (
          <View
            w={width}
            h={height}
            ai="center"
            testID={`players_${item}`}
            role="radio"
            aria-checked={isChosen}
            // The Tab key would else stop at every number.
            {...(Platform.OS === 'web' && { tabIndex: isChosen ? 0 : -1 })}
            ao={1}
            onPress={choose}
          >
            <View center style={styles.badge}>
              {isChosen && (
                <LinearGradient
                  colors={['#3A4048', '#23272C']}
                  style={[StyleSheet.absoluteFill, styles.round]}
                />
              )}
              <Text
                says={inPlayers(item)}
                style={[styles.count, item < least && styles.tooFew, isChosen && styles.chosen]}
              >
                {item}
              </Text>
            </View>
            {isChosen && share !== null && <PerHeadShareBubble share={share} color={color} />}
          </View>
        );
      }}
    />
  );
};

/** What each of them pays. */
const PerHeadShareBubble = ({ share, color }: { share?: number; color: string }) => (
  <View animate ai="center">
    <View bg={color} style={styles.tip} />
    <View row center bg={color} style={styles.bubble}>
      {share === undefined ? (
        <ShimmerBlock w={44} h={8} bg="rgba(255, 255, 255, 0.3)" />
      ) : (
        <>
          <Text says={perPlayer(share)} numberOfLines={1} style={styles.share}>
            {`₹${share} / `}
          </Text>
          <Picture name="Person" width={13} />
        </>
      )}
    </View>
  </View>
);

const perPlayer = (share: number) => `₹${share} per player`;

const most = 38;
const shown = 5;
const height = 104;
const counts = Array.from({ length: most }, (_, at) => at + 1);

const styles = StyleSheet.create({
  badge: { width: 46, height: 46 },
  round: { borderRadius: 23, borderWidth: 1, borderColor: '#4A515A' },
  count: { fontFamily: 'Nexa-TextRegular', fontSize: 18, lineHeight: 24, color: Colors.WHITE_WHITE_3 },
  tooFew: { opacity: 0.5 },
  chosen: { fontFamily: 'Nexa-TextExtraBold', color: Colors.WHITE_WHITE_1 },
  tip: {
    width: 10,
    height: 10,
    marginTop: 8,
    marginBottom: -6,
    borderRadius: 2,
    transform: [{ rotate: '45deg' }],
  },
  bubble: { height: 28, paddingHorizontal: 10, borderRadius: 14 },
  share: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
});

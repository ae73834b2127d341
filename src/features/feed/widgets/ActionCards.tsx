import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { openGamePage } from '@/doors/game';
import { push } from '@/platform/navigation';
import { useDeviceWidth } from '@/ui/Device';
import { FaceStack } from '@/ui/FaceStack';
import type { Gradient } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Strip } from '@/ui/Strip';
import { Text, View } from '@/ui/UiKit';
import type { Action, ActionKind } from '../feedRows';

interface Look {
  lines: [string, string];
  deed: string;
  colors: Gradient;
  ink: string;
  picture: string;
}

const purple = { colors: ['#4B3580', '#1B1433'], ink: '#CDBBFF' } satisfies Partial<Look>;

const looks: Record<ActionKind, Look> = {
  pay: { lines: ['Pay your', 'Share'], deed: 'PAY', picture: 'action_share', ...purple },
  split: { lines: ['Split the', 'Bill'], deed: 'SPLIT', picture: 'action_bill', ...purple },
  rewards: {
    lines: ['Unlock', 'Reward'],
    deed: 'CLAIM',
    picture: 'action_reward',
    colors: ['#7A5A1E', '#2A1D08'],
    ink: '#FFE0A3',
  },
  mvp: {
    lines: ['Pick an', 'MVP'],
    deed: 'PICK',
    picture: 'action_mvp',
    colors: ['#7C2F3A', '#2B0F15'],
    ink: '#FFC2C8',
  },
};

/** What the games behind the player still ask of them. */
export const ActionCards = ({ actions }: { actions: Action[] }) => {
  const width = useDeviceWidth() - (actions.length === 1 ? 32 : 100);
  return (
    <Strip
      items={actions}
      keyOf={({ kind }) => kind}
      itemWidth={width}
      renderItem={(action) => <ActionCard {...action} width={width} />}
    />
  );
};

/** Waits for a use. The ground of the first card alone, with nothing on it yet. */
export const ActionCardForYou = ({ actions }: { actions: Action[] }) => {
  const width = useDeviceWidth() - 32;
  return (
    <Strip
      items={actions.slice(0, 1)}
      keyOf={({ kind }) => kind}
      itemWidth={width}
      renderItem={({ kind }) => (
        <View w={width} h={actionCardHeight} style={styles.card}>
          <LinearGradient colors={looks[kind].colors} end={{ x: 1, y: 1 }} style={StyleSheet.absoluteFill} />
        </View>
      )}
    />
  );
};

const ActionCard = ({ kind, games, width }: Action & { width: number }) => {
  const { lines, deed, colors, ink, picture } = looks[kind];
  const [game, second] = games;
  // Beside the words there is less room on a small phone.
  const pictureSize = Math.min(108, width - 140);

  const open = () => (games.length > 1 ? push('MVPScreen', { type: kind }) : openGamePage(game, { tab: 0 }));

  return (
    <View w={width} h={actionCardHeight} ao={0.9} onPress={open} testID={lines.join(' ')} style={styles.card}>
      <LinearGradient colors={colors} end={{ x: 1, y: 1 }} style={StyleSheet.absoluteFill} />
      <View style={styles.glow}>
        <Picture name={`action_blur_${glows[kind]}`} width={220} height={220} />
      </View>
      <View style={styles.picture}>
        <Picture name={picture} width={pictureSize} height={pictureSize} />
      </View>
      <View f={1} p={18}>
        <Text c={ink} style={styles.first}>
          {lines[0]}
        </Text>
        <Text style={styles.second}>{lines[1]}</Text>
        <View row ai="center" as="flex-start" style={[styles.deed, { borderColor: ink }]}>
          <Text c={ink} style={styles.deedText}>
            {deed}
          </Text>
          <Picture name="front-button-white" width={13} tint={ink} />
        </View>
      </View>
      <View row ai="center" style={styles.games}>
        <FaceStack
          pictures={[game.image ?? '', ...(second?.image ? [second.image] : [])]}
          defaultImage="GameIcon"
          size={28}
          overlap={12}
          ring={2}
          ground="#1B1433"
        />
        <Text numberOfLines={1} f={1} style={styles.names}>
          {games.map(({ name }) => name).join(', ')}
        </Text>
        {games.length > 1 && (
          <View center style={styles.badge}>
            <Text style={styles.count}>{games.length}</Text>
          </View>
        )}
      </View>
    </View>
  );
};

const glows: Record<ActionKind, string> = { pay: 'share', split: 'bill', rewards: 'reward', mvp: 'mvp' };

export const actionCardHeight = 192;

const styles = StyleSheet.create({
  card: { borderRadius: 18, overflow: 'hidden' },
  glow: { position: 'absolute', right: -50, top: -56, opacity: 0.5 },
  picture: { position: 'absolute', right: 18, top: 14 },
  first: { fontFamily: 'Nexa-Bold', fontSize: 21, lineHeight: 26 },
  second: { fontFamily: 'Nexa-ExtraBold', fontSize: 30, lineHeight: 36, color: '#fff' },
  deed: { height: 26, marginTop: 10, paddingHorizontal: 12, gap: 6, borderRadius: 13, borderWidth: 1 },
  deedText: { fontFamily: 'Nexa-ExtraBold', fontSize: 12, lineHeight: 16, letterSpacing: 0.5 },
  games: { height: 55, paddingHorizontal: 16, gap: 10, backgroundColor: 'rgba(12, 12, 13, 0.42)' },
  names: { fontFamily: 'Nexa-TextBold', fontSize: 15, lineHeight: 20, color: '#fff' },
  badge: { minWidth: 24, height: 24, paddingHorizontal: 7, borderRadius: 12, backgroundColor: '#E8E9ED' },
  count: { fontFamily: 'Nexa-Bold', fontSize: 13, lineHeight: 18, color: '#121315' },
});

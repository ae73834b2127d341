/*
 * Shows a player's figures in one sport above a timeline of the games in which they were voted
 * best. GamesTimeline asks loadPage for its rows; the first page also fetches the figures and puts
 * them in summary, which then becomes the head of the list. Later pages bring games alone. The
 * position is read from the store, while the prompt is merely opened and closed by isAsking. The
 * scroll offset flows from the timeline through scrolled into the floating title.
 */
import { useState } from 'react';
import { Animated, StatusBar } from 'react-native';
import type { ListedGame, MvpWinEntry, SportStatsSummary } from '@/domain/records';
import { GamesTimeline } from '@/features/joining/widgets/GamesTimeline';
import { PlayerPreferencePrompt } from '@/features/joining/widgets/PlayerPreferencePrompt';
import { useParams } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { fetchSportStats, MvpWins } from '@/store/actions/profiles';
import { useAppSelector } from '@/store/hooks';
import { BackOnPicture } from '@/ui/BackOnPicture';
import { FloatingTitle } from '@/ui/FloatingTitle';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, View } from '@/ui/UiKit';
import { coverHeight } from './widgets/Cover';
import { MvpWonGameCard } from './widgets/MvpWonGameCard';
import { SportSummary, sportSummaryHeight } from './widgets/SportSummary';

const pageSize = 10;

/** How the player has done in one sport. */
const SportStats = () => {
  // Football is taken both when the screen has no params at all and when the params lack a sport.
  const { sport = 'football' } = useParams('SportStats') ?? {};
  const interests = useAppSelector(({ loginReducer }) => loginReducer.user.sports_interest);
  // An empty string stands for no position: the interests may be missing, or this sport may not be
  // among them.
  const position = interests?.find((interest) => interest.sport === sport)?.position ?? '';
  const [summary, setSummary] = useState<SportStatsSummary>();
  const [isAsking, setAsking] = useState(false);
  // Made once and kept in state, so that each render passes on the same value. Scrolling writes
  // into it directly and needs no new render.
  const [scrolled] = useState(() => new Animated.Value(0));

  /** The first page comes with the figures. */
  const loadPage = async (skip: number): Promise<Answer<ListedGame[]>> => {
    if (skip > 0) return gamesOf(await MvpWins(skip, sport));
    const [figures, won] = await fetchSportStats(0, sport);
    // Without figures the whole first page fails, even if the games arrived, so that a retry asks
    // for both.
    if (!figures.ok) return figures;
    // The figures are kept only if the games came too. Otherwise the head would appear above a
    // page that is reported as failed.
    if (won.ok) setSummary(figures.data);
    return gamesOf(won);
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <GamesTimeline
        loadPage={loadPage}
        pageSize={pageSize}
        card={(game) => <MvpWonGameCard game={game} />}
        icon="stats_mvps"
        head={
          summary && {
            height: sportSummaryHeight(sport),
            content: (
              <SportSummary
                sport={sport}
                summary={summary}
                position={position}
                onPosition={() => setAsking(true)}
              />
            ),
          }
        }
        shimmer={<Shimmer />}
        empty={{
          icon: 'no_mvp',
          text: 'No MVPs won',
          subtext: 'Games in which you win the MVP will \nstart showing up here.',
        }}
        onScroll={({ nativeEvent }) => scrolled.setValue(nativeEvent.contentOffset.y)}
      />
      {!summary && <BackOnPicture />}
      <FloatingTitle title="Sport Stats" scrolled={scrolled} until={150} />
      <PlayerPreferencePrompt
        sport_name={sport}
        valid={isAsking}
        position={position}
        cancel={() => setAsking(false)}
        handleContinue={() => setAsking(false)}
      />
    </View>
  );
};

export default SportStats;

/**
 * Moves the votes of each win into its game, so that one flat row reaches the card: { game: { _id:
 * 'a' }, mvp_votes: 3 } becomes { _id: 'a', votes: 3 }. A failed answer passes through unchanged.
 */
const gamesOf = (won: Answer<MvpWinEntry[]>): Answer<ListedGame[]> =>
  won.ok ? { ...won, data: won.data.map(({ game, mvp_votes }) => ({ ...game, votes: mvp_votes })) } : won;

const Shimmer = () => (
  <View animate testID="stats-loading">
    <ShimmerBlock h={coverHeight} br={0} />
    <ShimmerBlock h={56} br={14} mh={16} />
    <View row mt={14} ph={16} style={{ gap: 14 }}>
      {[0, 1, 2].map((tile) => (
        <ShimmerBlock key={tile} f={1} h={128} br={14} />
      ))}
    </View>
    <ShimmerBlock h={56} br={14} mh={16} mt={14} />
  </View>
);

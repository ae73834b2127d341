import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ContactMatch } from '@/domain/records';
import { back, useParams } from '@/platform/navigation';
import { wait } from '@/platform/wait';
import { getContactSync } from '@/store/actions/people';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { PlayerItem } from '@/ui/PlayerItem';
import { SearchShimmer } from '@/ui/SearchShimmer';
import { Colors, List, Text, View } from '@/ui/UiKit';
import { useFollow } from '@/ui/useFollow';
import { useLoad } from '@/ui/useLoad';
import { leaveFriends } from './actions';
import { friendsSeen, playerFollowed } from './events';
import { useStep } from './useStep';
import { useBackButton } from './widgets/useBackButton';
import { WideNextButton } from './widgets/WideNextButton';

const firstPage = 15;
const nextPage = 10;

const SearchContactsResult = () => {
  const { dispatch, failure, run } = useStep();
  const addressBook = useParams('SearchContactsResult')?.contacts;
  const matches = useAppSelector((state) => state.loginReducer.contacts).filter(({ _id }) => _id);
  const insets = useSafeAreaInsets();
  useBackButton();

  const search = useLoad(async () => {
    const [answer] = await Promise.all([addressBook && dispatch(getContactSync(addressBook)), wait(350)]);
    return answer;
  });

  const goNext = () =>
    run(() => {
      dispatch(friendsSeen(matches.length));
      return dispatch(leaveFriends('searched'));
    });

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Players you might know" onPress={() => back()} />
      {matches.length > 0 ? (
        <Matches matches={matches} />
      ) : (
        <View f={1} ph={16} pt={28}>
          {search.isLoading ? (
            <SearchShimmer />
          ) : search.failure ? (
            <LoadFailed message={search.failure} onRetry={search.load} />
          ) : (
            <NoMatches />
          )}
        </View>
      )}
      <View
        style={[styles.bottom, { paddingBottom: Math.max(insets.bottom, 16) + 12 }]}
        pointerEvents="box-none"
      >
        <LinearGradient colors={fadeOut} style={StyleSheet.absoluteFill} pointerEvents="none" />
        <WideNextButton testID="nextButton" onPress={goNext} />
      </View>
      {failure ? <ErrorBanner text={failure} /> : null}
    </View>
  );
};

/** They all came in one reply, but only those near the screen are drawn. */
const Matches = ({ matches }: { matches: ContactMatch[] }) => {
  const [shown, setShown] = useState(firstPage);
  return (
    <List
      data={matches.slice(0, shown)}
      keyExtractor={({ _id }) => _id}
      ccStyle={styles.list}
      separatorComponent={() => <View h={28} />}
      onEndReachedThreshold={0.2}
      onEndReached={() => setShown(shown + nextPage)}
      footerComponent={
        <View center h={150}>
          {shown < matches.length && <ActivityIndicator size="large" color={Colors.BLUE_BLUE_1} />}
        </View>
      }
      renderItem={({ item }) => <Match player={item} />}
    />
  );
};

const Match = ({ player }: { player: ContactMatch }) => {
  const dispatch = useAppDispatch();
  const isMe = useAppSelector(({ loginReducer }) => loginReducer.user._id === player._id);
  const follow = useFollow(player._id, {
    onPress: (state) => dispatch(playerFollowed(player.handle, state)),
  });
  return (
    <PlayerItem
      club
      imageUrl={player.profile_picture}
      nickName={player.handle}
      name={player.name}
      showFollowing={!isMe}
      {...follow}
    />
  );
};

const NoMatches = () => (
  <View animate style={styles.card}>
    <Text style={styles.cardTitle}>No matches found</Text>
    <Text role="status" style={styles.cardText}>
      None of your contacts seem to be on Zendaro.
    </Text>
  </View>
);

const fadeOut = ['rgba(12, 12, 13, 0)', 'rgba(12, 12, 13, 0.92)', 'rgba(12, 12, 13, 1)'] as const;

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 20 },
  bottom: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 64, paddingHorizontal: 16 },
  card: {
    padding: 24,
    borderWidth: 1,
    borderColor: Colors.CARD_BORDER,
    borderRadius: 16,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
  cardTitle: { fontFamily: 'Nexa-Bold', fontSize: 18, lineHeight: 25, color: Colors.WHITE_WHITE_1 },
  cardText: { marginTop: 6, fontSize: 15, lineHeight: 22, color: Colors.WHITE_2_5 },
});

export default SearchContactsResult;

/*
 * Lets a host untick invites, and the game's post on Lumo, and takes back what was unticked once
 * "Save" is pressed. Until then the unticked rows live only in this page's state: marked holds
 * invite ids, isOffLumo the post. Saving sends up to two requests in turn, and each clears its own
 * mark when it succeeds. The page closes only if neither was refused.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { back, thisScreen, useParams } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import { removePostonLumo } from '@/store/actions/feedPosts';
import { sentInviteToast } from '@/store/actions/toasts';
import { useAppDispatch } from '@/store/hooks';
import { useGameNews } from '@/store/useGameNews';
import { useOwnGame } from '@/store/useOwnGame';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LineComponent } from '@/ui/LineComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { Colors, List, Text, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useTask } from '@/ui/useTask';
import { revokeInvites } from './actions';
import { sentGameInvites } from './requests';
import { BottomButton } from './widgets/BottomButton';
import { PlayersShimmer } from './widgets/PlayersShimmer';
import { LumoRow, SentInviteRow } from './widgets/SentInviteRow';

/** Whom a game was sent to. What its host unticks is taken back with "Save". */
const SentInvites = () => {
  const { gameId } = useParams('SentInvites');
  const dispatch = useAppDispatch();
  const { game } = useOwnGame(gameId);
  const news = useGameNews(gameId);
  const { data, failure, load } = useLoad(() => sentGameInvites(gameId), [gameId], [news]);
  // Ids taken back while this page is open. The loaded data may still contain them, so they are
  // filtered out of what is shown.
  const [revoked, setRevoked] = useState<string[]>([]);
  const invites = data?.filter(({ _id }) => !revoked.includes(_id));
  // Holds what is to go, not what stays: a ticked row is one whose id is missing here. Pressing a
  // row twice leaves the list without it again.
  const [marked, setMarked] = useState<string[]>([]);
  const [isOffLumo, setOffLumo] = useState(false);
  const saving = useTask();

  const toggle = (id: string) =>
    setMarked(marked.includes(id) ? marked.filter((other) => other !== id) : [...marked, id]);

  const takeOffLumo = async () => {
    const answer = await dispatch(removePostonLumo({ game: gameId, feed: false }));
    if (answer.ok) setOffLumo(false);
    return answer;
  };
  // The ids move from marked to revoked only after an accepted answer, so a refusal leaves the
  // rows visible and unticked, ready for another "Save".
  const revoke = async () => {
    const answer = await dispatch(revokeInvites(gameId, marked));
    if (answer.ok) {
      setRevoked([...revoked, ...marked]);
      setMarked([]);
      dispatch(sentInviteToast());
    }
    return answer;
  };
  // What was refused stays marked.
  const save = () =>
    saving.run(async () => {
      // Taken before the first await, so that a host who has left in the meantime isn't sent back
      // from some other screen.
      const isStillOpen = thisScreen();
      // A refusal here doesn't stop the invites below. If the post is refused and two invites are
      // accepted, the invites go, the post stays unticked, and "Save" remains for it alone.
      const feed = isOffLumo ? await takeOffLumo() : undefined;
      const sent = marked.length > 0 ? await revoke() : undefined;
      // A part that had nothing to do is undefined and doesn't count as refused. If both were
      // refused, only the message about the post is said.
      const refused = [feed, sent].find((answer) => answer?.ok === false);
      if (refused?.ok === false) say(refused.message);
      else if (isStillOpen()) back();
      return refused;
    });

  // Declined invites go into the footer, where rows get neither a tick nor a press, so they can't
  // be marked for taking back.
  const declined = invites?.filter(({ invitee_status }) => invitee_status === 'declined') ?? [];
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="View sent-invites" onPress={() => back()} bg={saving.isBusy} />
      {invites && (
        <List
          data={invites.filter(({ invitee_status }) => invitee_status !== 'declined')}
          keyExtractor={({ _id }) => _id}
          renderItem={({ item }) => (
            <SentInviteRow
              invite={item}
              ticked={!marked.includes(item._id)}
              onPress={() => toggle(item._id)}
            />
          )}
          ccStyle={styles.list}
          headerComponent={
            <View style={styles.part}>
              <Text style={styles.hint}>
                These are all the players and clubs you have invited to join your game.
              </Text>
              {game?.feed && <LumoRow ticked={!isOffLumo} onPress={() => setOffLumo(!isOffLumo)} />}
            </View>
          }
          footerComponent={
            declined.length > 0 ? (
              <View style={styles.part}>
                <LineComponent />
                <Text style={styles.hint}>These players have declined your invite to join your game.</Text>
                {declined.map((invite) => (
                  <SentInviteRow key={invite._id} invite={invite} />
                ))}
              </View>
            ) : null
          }
        />
      )}
      {!invites && !failure && <PlayersShimmer titled />}
      {!invites && failure ? <LoadFailed message={failure} onRetry={load} /> : null}
      {(marked.length > 0 || isOffLumo) && <BottomButton text="Save" onPress={save} />}
      {saving.isBusy && <LoadingCover />}
    </View>
  );
};

export default SentInvites;

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 160, gap: 30 },
  part: { gap: 30 },
  hint: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 24, color: Colors.WHITE_2_5 },
});

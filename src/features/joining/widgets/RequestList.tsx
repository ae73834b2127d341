import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { PlayerSummary } from '@/domain/records';
import { push } from '@/platform/navigation';
import { say } from '@/platform/shortMessage';
import type { Answer } from '@/server/ask';
import { LineComponent } from '@/ui/LineComponent';
import { Picture } from '@/ui/Picture';
import { PlayerRequestItem } from '@/ui/PlayerRequestItem';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';

/** A player who wants in, or whom somebody else would like to see there. */
export interface RequestEntry {
  _id: string;
  player: PlayerSummary;
  nominatedBy?: Pick<PlayerSummary, '_id' | 'handle'>;
}

export type RequestDecision = 'accept' | 'decline' | 'invite' | 'reject';

interface RequestListProps {
  requests: RequestEntry[];
  nominations: RequestEntry[];
  /** What the players would join. */
  to: 'game' | 'club';
  /** Answers one of them; what is answered leaves the lists. */
  onDecide: (entry: RequestEntry, decision: RequestDecision) => Promise<Answer<unknown> | undefined>;
}

/** Join requests and nominations, for the hosts of a game or the captains of a club. */
export const RequestList = ({ requests, nominations, to, onDecide }: RequestListProps) => {
  const { isBusy, run } = useTask();
  const [decided, setDecided] = useState<string>();

  const decide = (entry: RequestEntry, decision: RequestDecision) =>
    run(async () => {
      setDecided(entry._id);
      const answer = await onDecide(entry, decision);
      if (answer?.ok === false) say(answer.message);
      return answer;
    });

  const rowOf = (entry: RequestEntry) => {
    const [yes, no] = entry.nominatedBy ? nominationButtons : requestButtons;
    const { _id, profile_picture, handle, name } = entry.player;
    return (
      <View key={entry._id}>
        {entry.nominatedBy && <NominatedBy player={entry.nominatedBy} />}
        <PlayerRequestItem imageUrl={profile_picture} nickName={handle} name={name} id={_id} mb={36}>
          {isBusy && decided === entry._id ? (
            <ActivityIndicator color={Colors.BLUE_BLUE_1} style={styles.waiting} testID="deciding" />
          ) : (
            <View row style={styles.buttons}>
              <PrimaryButton
                text={yes.text}
                testID={`${yes.text} ${handle}`}
                height={40}
                textstyles={styles.button}
                style={styles.wide}
                onPress={() => decide(entry, yes.decision)}
              />
              <PrimaryButton
                text={no.text}
                testID={`${no.text} ${handle}`}
                height={40}
                colors={[Colors.BLACK_BG_BLACK, Colors.BLACK_BG_BLACK]}
                borderColor={Colors.BUTTON_BUTTON_GREY}
                textstyles={styles.button}
                style={styles.wide}
                onPress={() => decide(entry, no.decision)}
              />
            </View>
          )}
        </PlayerRequestItem>
      </View>
    );
  };

  if (requests.length + nominations.length === 0) return <NoJoinRequests />;
  return (
    <View scroll f={1} cStyle={styles.page} testID="join-requests">
      {requests.length > 0 && (
        <>
          <Title text="Requests" hint={`On accepting, these players will be added to your ${to}.`} />
          {requests.map(rowOf)}
        </>
      )}
      {requests.length > 0 && nominations.length > 0 && <LineComponent style={styles.line} />}
      {nominations.length > 0 && (
        <>
          <Title text="Nominations" hint="These players have been nominated to join your game." />
          {nominations.map(rowOf)}
        </>
      )}
    </View>
  );
};

const requestButtons = [
  { text: 'Accept', decision: 'accept' },
  { text: 'Decline', decision: 'decline' },
] as const;

const nominationButtons = [
  { text: 'Invite', decision: 'invite' },
  { text: 'Reject', decision: 'reject' },
] as const;

const Title = ({ text, hint }: { text: string; hint: string }) => (
  <View mb={28}>
    <Text role="heading" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
      {text}
    </Text>
    <Text mt={8} style={styles.hint}>
      {hint}
    </Text>
  </View>
);

const NominatedBy = ({ player: { _id, handle } }: { player: Pick<PlayerSummary, '_id' | 'handle'> }) => (
  <View
    row
    ai="center"
    mb={14}
    onPress={() => push('UserProfile', { user_id: _id })}
    testID={`nominated by ${handle}`}
    style={styles.nominated}
  >
    <Picture name="Invites" width={16} />
    <Text style={styles.hint}>{`Nominated by ${handle}`}</Text>
  </View>
);

/** Everything is answered. */
const NoJoinRequests = () => (
  <View animate f={1} center ph={48} pb={96}>
    <Picture name="friends" width={96} />
    <Text
      role="heading"
      ta="center"
      mt={28}
      mb={12}
      c={Colors.WHITE_WHITE_1}
      style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
    >
      No more join requests!
    </Text>
    <Text ta="center" style={styles.hint}>
      There are no other player requests for you to review.
    </Text>
  </View>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 64 },
  line: { marginBottom: 36 },
  hint: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_2_5 },
  nominated: { gap: 8 },
  buttons: { gap: 8 },
  wide: { width: 120 },
  button: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  waiting: { height: 40, width: 40 },
});

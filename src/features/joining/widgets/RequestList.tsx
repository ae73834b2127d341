import { StyleSheet } from 'react-native';
import type { PlayerSummary } from '@/domain/records';
import { push } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { AnswerButtons } from '@/ui/AnswerButtons';
import { LineComponent } from '@/ui/LineComponent';
import { MovingRow } from '@/ui/MovingRow';
import { NoMoreRequests } from '@/ui/NoMoreRequests';
import { Picture } from '@/ui/Picture';
import { PlayerRequestItem } from '@/ui/PlayerRequestItem';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { type Moving, useMovingRows } from '@/ui/useMovingRows';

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
export const RequestList = ({ to, onDecide, ...lists }: RequestListProps) => {
  const requests = useMovingRows(lists.requests);
  const nominations = useMovingRows(lists.nominations);

  const rowOf = ({ row: entry, motion }: Moving<RequestEntry>) => {
    const [yes, no] = entry.nominatedBy ? nominationButtons : requestButtons;
    const { _id, profile_picture, handle, name } = entry.player;
    return (
      <MovingRow key={entry._id} motion={motion}>
        {entry.nominatedBy && <NominatedBy player={entry.nominatedBy} />}
        <PlayerRequestItem imageUrl={profile_picture} nickName={handle} name={name} id={_id} mb={36}>
          <AnswerButtons
            yes={yes.text}
            no={no.text}
            of={handle}
            onAnswer={(isYes) => onDecide(entry, (isYes ? yes : no).decision)}
          />
        </PlayerRequestItem>
      </MovingRow>
    );
  };

  if (requests.length + nominations.length === 0) return <NoMoreRequests kind="join" />;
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
    <Text style={styles.hint}>{`Nominated by ${handle ?? ''}`}</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 24, paddingBottom: 64 },
  line: { marginBottom: 36 },
  hint: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_2_5 },
  nominated: { gap: 8 },
});

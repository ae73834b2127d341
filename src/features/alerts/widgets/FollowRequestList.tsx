import { StyleSheet } from 'react-native';
import type { FollowRequestEntry } from '@/domain/records';
import type { Answer } from '@/server/ask';
import { AnswerButtons } from '@/ui/AnswerButtons';
import { FollowButton } from '@/ui/FollowButton';
import { NoMoreRequests } from '@/ui/NoMoreRequests';
import { PlayerRequestItem } from '@/ui/PlayerRequestItem';
import { View } from '@/ui/UiKit';
import { useFollow } from '@/ui/useFollow';

interface FollowRequestListProps {
  requests: FollowRequestEntry[];
  /** One that was answered offers to follow back. */
  isOpen?: (playerId: string) => boolean;
  onAnswer: (playerId: string, isYes: boolean) => Promise<Answer<unknown>>;
}

/** Players who ask to follow the signed-in one. */
export const FollowRequestList = ({ requests, isOpen = () => true, onAnswer }: FollowRequestListProps) =>
  requests.length === 0 ? (
    <NoMoreRequests kind="follow" />
  ) : (
    <View scroll f={1} cStyle={styles.page} testID="follow-requests">
      {requests.map(({ _id, handle, name, name_status = true, profile_picture }) => (
        <PlayerRequestItem
          key={_id}
          id={_id}
          imageUrl={profile_picture}
          nickName={handle}
          name={name_status ? name : ''}
          mb={40}
        >
          {isOpen(_id) ? (
            <AnswerButtons of={handle} onAnswer={(isYes) => onAnswer(_id, isYes)} />
          ) : (
            <Follow playerId={_id} handle={handle} />
          )}
        </PlayerRequestItem>
      ))}
    </View>
  );

const Follow = ({ playerId, handle }: { playerId: string; handle: string }) => (
  <FollowButton
    {...useFollow(playerId, { requestsFirst: true })}
    testID={`follow-${handle}`}
    of={handle}
    colors={['#41474D', '#191C1F']}
  />
);

const styles = StyleSheet.create({
  // Clear of the tabs, which may lie over its end.
  page: { paddingHorizontal: 16, paddingTop: 28, paddingBottom: 120 },
});

import { StyleSheet } from 'react-native';
import { clubRole } from '@/domain/clubs';
import type { Club, ClubPolicy, PlayerSummary } from '@/domain/records';
import { go } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { useUserId } from '@/store/hooks';
import { Divider } from '@/ui/Divider';
import { IconTextButton } from '@/ui/IconTextButton';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useClubInfo } from '../clubInfo';
import type { QuestionKind } from '../questions';
import { policyName } from './PolicyCard';

/** Has the player confirm what they are about to do. */
export type Ask = (
  kind: QuestionKind,
  action: () => Promise<Answer<unknown>>,
  member?: PlayerSummary,
) => void;

/** The club's rules, and what else its members can do with it. */
export const ClubRows = ({ club, onAsk }: { club: Club; onAsk: Ask }) => {
  const myId = useUserId();
  const { actions } = useClubInfo();
  const { isCaptain, isCreator } = clubRole(club, myId);
  return (
    <View ph={16} mt={24}>
      <Divider />
      <PolicyRow
        text="Who can share games?"
        policy={club.game_policy}
        onPress={isCaptain ? () => go('ShareGames', { edit: true }) : undefined}
      />
      <PolicyRow
        text="Who can invite members?"
        policy={club.invite_policy}
        onPress={isCaptain ? () => go('ShareClubInvite', { edit: true }) : undefined}
      />
      {isCaptain && <Row icon="Edit" text="Edit club info" onPress={() => go('NewClub', { edit: true })} />}
      <Row icon="LeaveGame" text="Leave club" onPress={() => onAsk('leave', actions.leaveClub)} />
      {isCreator && (
        <Row icon="Delete-post" text="Delete club" onPress={() => onAsk('delete', actions.deleteClub)} />
      )}
    </View>
  );
};

const Row = ({ icon, text, onPress }: { icon: string; text: string; onPress: () => void }) => (
  <IconTextButton leftIcon={<Picture name={icon} width={22} />} text={text} onClick={onPress} />
);

interface PolicyRowProps {
  text: string;
  policy: ClubPolicy;
  /** Only captains can change it. */
  onPress?: () => void;
}

const PolicyRow = ({ text, policy, onPress }: PolicyRowProps) => (
  <IconTextButton
    leftIcon={<Picture name="BlueSend" width={22} />}
    text={text}
    onClick={onPress}
    rightEndIcon={<Text style={[styles.policy, onPress && styles.link]}>{policyName(policy)}</Text>}
  />
);

const styles = StyleSheet.create({
  policy: {
    flexShrink: 0,
    marginLeft: 12,
    fontFamily: 'Nexa-Bold',
    fontSize: 14,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_3,
  },
  link: { color: Colors.BLUE_BLUE_1 },
});

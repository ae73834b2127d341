import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { clubRole, memberCount } from '@/domain/clubs';
import type { Club, ClubPolicy, PlayerSummary } from '@/domain/records';
import { go, push } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { useAppSelector } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { Divider } from '@/ui/Divider';
import { GradientButton } from '@/ui/GradientButton';
import { IconTextButton } from '@/ui/IconTextButton';
import { ModalComponent } from '@/ui/ModalComponent';
import { OptionList } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import type { useTask } from '@/ui/useTask';
import { useClubInfo } from '../clubInfo';
import { ClubMembers } from './ClubMembers';
import { ClubSports } from './ClubSports';
import { memberOption, memberOptions } from './memberOptions';
import { policyName } from './PolicyCard';

interface ClubInfoProps {
  club: Club;
  /** The page waits, and tells of a failure. */
  run: ReturnType<typeof useTask>['run'];
}

/** What happens once the player has confirmed it. */
interface Question {
  body: string;
  no: string;
  yes: string;
  action: () => Promise<Answer<unknown>>;
}

/** What a club is, who is in it, and what the viewer may do there. */
export const ClubInfo = ({ club, run }: ClubInfoProps) => {
  const myId = useAppSelector(({ loginReducer }) => loginReducer.user._id);
  const { user_state, requests = [], actions } = useClubInfo();
  const [selected, setSelected] = useState<PlayerSummary>();
  const [question, setQuestion] = useState<Question>();
  const me = clubRole(club, myId);
  const isOpen = !club.is_deleted;

  const confirm = () => {
    setQuestion(undefined);
    if (question) run(question.action);
  };
  const choose = (member: PlayerSummary, option: number) => {
    setSelected(undefined);
    memberActions[option]?.(member);
  };
  const memberActions: Record<number, (member: PlayerSummary) => void> = {
    [memberOption.captain]: (member) =>
      clubRole(club, member._id).isCaptain
        ? run(() => actions.demotePlayer(member))
        : setQuestion({
            body: 'Captains can accept member requests and assign other captains. But they can’t remove you from Captaincy.',
            no: 'No',
            yes: 'Yes',
            action: () => actions.promotePlayer(member),
          }),
    [memberOption.message]: (selectedUser) =>
      push('IndividualChat', { screen: 'IndividualChat', params: { selectedUser, newChat: true } }),
    [memberOption.profile]: ({ _id }) => push('UserProfile', { user_id: _id }),
    [memberOption.remove]: (member) =>
      setQuestion({
        body: `You want to remove ${member.handle} ?`,
        no: 'No',
        yes: 'Yes',
        action: () => actions.removePlayer(member),
      }),
  };

  return (
    <View f={1}>
      <View scroll cStyle={styles.content}>
        <View ai="center" ph={24}>
          <CircularImage url={club.display_picture} size={108} />
          <Text role="heading" numberOfLines={2} style={styles.name}>
            {club.name}
          </Text>
          <ClubSports sports={club.sport} />
          {club.description ? <Text style={styles.description}>{club.description}</Text> : null}
          {isOpen && me.isCaptain && requests.length > 0 && (
            <View
              row
              center
              onPress={() => go('ClubJoinRequest')}
              testID="member-requests"
              style={styles.requests}
            >
              <Picture name="member_requests" width={20} />
              <Text style={styles.requestText}>{`${requests.length} Member Requests`}</Text>
              <View w={8} h={8} br={4} bg={Colors.COMPLEMENTARY_COLORS_HEART_RED} />
            </View>
          )}
          {isOpen && !me.isMember && user_state && (
            <View w="100%" mt={24}>
              <JoinControl
                state={user_state}
                onJoin={() =>
                  setQuestion({
                    body: 'Your request needs to be accepted by a captain before you can join.',
                    no: 'Cancel',
                    yes: 'Request to join',
                    action: actions.requestToJoinClub,
                  })
                }
                onAccept={() => run(actions.acceptClubInvite)}
                onTakeBack={() =>
                  setQuestion({
                    body: 'Do you want to cancel your join request?',
                    no: 'No',
                    yes: 'Yes, Cancel',
                    action: actions.revokeRequestToJoinClub,
                  })
                }
              />
            </View>
          )}
        </View>

        <Divider styles={styles.divider} />
        <Text role="heading" style={styles.heading}>
          {memberCount(club).toUpperCase()}
        </Text>
        <ClubMembers club={club} onSelect={isOpen ? setSelected : undefined} />

        {!isOpen && (
          <View row center mt={36} style={styles.deleted}>
            <Picture name="Delete-post" width={20} />
            <Text style={styles.deletedText}>Club Deleted</Text>
          </View>
        )}
        {isOpen && me.isMember && (
          <>
            <Divider styles={styles.divider} />
            <View ph={16}>
              <PolicyRow
                text="Who can share games?"
                policy={club.game_policy}
                onPress={me.isCaptain ? () => go('ShareGames', { edit: true }) : undefined}
              />
              <PolicyRow
                text="Who can invite members?"
                policy={club.invite_policy}
                onPress={me.isCaptain ? () => go('ShareClubInvite', { edit: true }) : undefined}
              />
              {me.isCaptain && (
                <IconTextButton
                  leftIcon={<Picture name="Edit" width={22} />}
                  text="Edit club info"
                  onClick={() => go('NewClub', { edit: true })}
                />
              )}
              <IconTextButton
                leftIcon={<Picture name="LeaveGame" width={22} />}
                text="Leave club"
                onClick={() =>
                  setQuestion({
                    body: 'You want to leave Club ?',
                    no: 'No',
                    yes: 'Leave',
                    action: actions.leaveClub,
                  })
                }
              />
              {me.isCreator && (
                <IconTextButton
                  leftIcon={<Picture name="Delete-post" width={22} />}
                  text="Delete club"
                  onClick={() =>
                    setQuestion({
                      body: 'You want to Delete Club ?',
                      no: 'No',
                      yes: 'Delete',
                      action: actions.deleteClub,
                    })
                  }
                />
              )}
            </View>
          </>
        )}
      </View>
      {isOpen && me.isMember && (
        <GradientButton
          isActive
          button_text="Invite members"
          onPress={() => go('Invite', { channel: club.channel })}
        />
      )}

      <OptionList
        show={selected !== undefined}
        list={selected ? memberOptions(club, myId, selected) : []}
        onClick={(option) => selected && choose(selected, option)}
        cancel={() => setSelected(undefined)}
      />
      <ModalComponent
        valid={question !== undefined}
        heading="Are you sure?"
        body_1={question?.body}
        button_text_1={question?.no ?? ''}
        button_text_2={question?.yes}
        cancel={() => setQuestion(undefined)}
        continue={confirm}
        onBackPress={() => setQuestion(undefined)}
      />
    </View>
  );
};

interface JoinControlProps {
  state: 'none' | 'invited' | 'requested';
  onJoin: () => void;
  onAccept: () => void;
  onTakeBack: () => void;
}

const JoinControl = ({ state, onJoin, onAccept, onTakeBack }: JoinControlProps) =>
  state === 'requested' ? (
    <View center h={50} onPress={onTakeBack} testID="Requested" style={styles.outline}>
      <Text style={styles.label}>Requested</Text>
    </View>
  ) : (
    <PrimaryButton
      text={state === 'invited' ? 'Accept Invite' : 'Join Club'}
      height={50}
      textstyles={styles.label}
      onPress={state === 'invited' ? onAccept : onJoin}
    />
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
  // The last row clears the button that floats over it.
  content: { paddingTop: 20, paddingBottom: 140 },
  name: {
    ...Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1,
    marginTop: 16,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_1,
  },
  description: {
    marginTop: 14,
    fontSize: 16,
    lineHeight: 23,
    textAlign: 'center',
    color: Colors.WHITE_WHITE_2,
  },
  requests: {
    gap: 8,
    height: 40,
    marginTop: 20,
    paddingHorizontal: 18,
    borderRadius: 20,
    backgroundColor: '#141A25',
  },
  requestText: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  outline: { borderWidth: 1, borderColor: Colors.BUTTON_BUTTON_GREY, borderRadius: 25 },
  label: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  divider: { marginVertical: 24 },
  heading: {
    marginHorizontal: 16,
    marginBottom: 20,
    fontFamily: 'Nexa-Bold',
    fontSize: 14,
    lineHeight: 18,
    letterSpacing: 0.6,
    color: Colors.WHITE_WHITE_3,
  },
  deleted: { gap: 8 },
  deletedText: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: '#E5606B' },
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

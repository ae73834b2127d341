import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { clubRole, memberCount } from '@/domain/clubs';
import type { Club, PlayerSummary } from '@/domain/records';
import { openChat } from '@/doors/chat';
import { go, push } from '@/platform/navigation';
import type { Answer } from '@/server/ask';
import { useUserId } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { GradientButton } from '@/ui/GradientButton';
import { LineComponent } from '@/ui/LineComponent';
import { ModalComponent } from '@/ui/ModalComponent';
import { OptionList } from '@/ui/OptionList';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import type { useTask } from '@/ui/useTask';
import { useClubInfo } from '../clubInfo';
import { type QuestionKind, questions } from '../questions';
import { ClubMembers } from './ClubMembers';
import { type Ask, ClubRows } from './ClubRows';
import { ClubSports } from './ClubSports';
import { memberOption, memberOptions } from './memberOptions';

interface ClubInfoProps {
  club: Club;
  /** The page waits, and tells of a failure. */
  run: ReturnType<typeof useTask>['run'];
}

interface Asked {
  kind: QuestionKind;
  /** What happens once the player has confirmed it. */
  action: () => Promise<Answer<unknown>>;
  member?: PlayerSummary;
}

/** What a club is, who is in it, and what the viewer may do there. */
export const ClubInfo = ({ club, run }: ClubInfoProps) => {
  const myId = useUserId();
  const { user_state, requests = [], actions } = useClubInfo();
  const [selected, setSelected] = useState<PlayerSummary>();
  const [asked, setAsked] = useState<Asked>();
  const me = clubRole(club, myId);
  const isOpen = !club.is_deleted;

  const ask: Ask = (kind, action, member) => setAsked({ kind, action, member });
  const confirm = () => {
    setAsked(undefined);
    if (asked) run(asked.action);
  };

  const memberActions: Record<number, (member: PlayerSummary) => void> = {
    [memberOption.captain]: (member) =>
      clubRole(club, member._id).isCaptain
        ? run(() => actions.demotePlayer(member))
        : ask('promote', () => actions.promotePlayer(member)),
    [memberOption.message]: (selectedUser) => openChat({ selectedUser, newChat: true }),
    [memberOption.profile]: ({ _id }) => push('UserProfile', { user_id: _id }),
    [memberOption.remove]: (member) => ask('remove', () => actions.removePlayer(member), member),
  };
  const choose = (option: number) => {
    setSelected(undefined);
    if (selected) memberActions[option]?.(selected);
  };

  const { body, no, yes } = questions[asked?.kind ?? 'join'];
  return (
    <View f={1}>
      <View scroll cStyle={styles.content}>
        <View ai="center" ph={16}>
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
                onJoin={() => ask('join', actions.requestToJoinClub)}
                onAccept={() => run(actions.acceptClubInvite)}
                onTakeBack={() => ask('takeBack', actions.revokeRequestToJoinClub)}
              />
            </View>
          )}
        </View>

        <LineComponent style={styles.divider} />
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
        {isOpen && me.isMember && <ClubRows club={club} onAsk={ask} />}
      </View>
      {isOpen && me.isMember && (
        <GradientButton isActive button_text="Invite members" onPress={() => go('Invite')} />
      )}

      <OptionList
        show={selected !== undefined}
        list={selected ? memberOptions(club, myId, selected) : []}
        onClick={choose}
        cancel={() => setSelected(undefined)}
      />
      <ModalComponent
        valid={asked !== undefined}
        heading="Are you sure?"
        body_1={body.replace('{handle}', asked?.member?.handle ?? '')}
        button_text_1={no}
        button_text_2={yes}
        cancel={() => setAsked(undefined)}
        continue={confirm}
        onBackPress={() => setAsked(undefined)}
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
    <View center h={54} onPress={onTakeBack} testID="Requested" style={styles.outline}>
      <Text style={styles.label}>Requested</Text>
    </View>
  ) : (
    <PrimaryButton
      text={state === 'invited' ? 'Accept Invite' : 'Join Club'}
      height={54}
      textstyles={styles.label}
      onPress={state === 'invited' ? onAccept : onJoin}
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
    // A long address would else run past both edges of the screen.
    maxWidth: '100%',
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
  outline: { borderWidth: 1, borderColor: Colors.BUTTON_BUTTON_GREY, borderRadius: 27 },
  label: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 24, color: Colors.WHITE_WHITE_1 },
  divider: { marginHorizontal: 16, marginVertical: 24 },
  heading: { ...Typo.CAPITALS_NEXA_BOLD_13, marginHorizontal: 16, marginBottom: 20 },
  deleted: { gap: 8 },
  deletedText: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: '#E5606B' },
});

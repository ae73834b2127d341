import type { Club, ShareablePlayer } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { say } from '@/platform/shortMessage';
import type { Answer } from '@/server/ask';
import { CircularImage } from '@/ui/CircularImage';
import { FollowButton } from '@/ui/FollowButton';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useTask } from '@/ui/useTask';

interface InviteRowProps {
  /** A player, or a club, which has captains. */
  item: ShareablePlayer | Club;
  /** How it stands with the invite: "Invite", "invited", "In-game" … It shows with a capital letter. */
  state: string;
  /** Has been asked already, or needs no invite. */
  outlined: boolean;
  /** Sends the invite or takes it back. Without it a press does nothing. */
  change?: () => Promise<Answer<unknown>>;
}

/** Somebody who can be invited to a game or a club. Whoever shows the row tells the state and does the inviting. */
export const InviteRow = ({ item, state, outlined, change }: InviteRowProps) => {
  const { isBusy, run } = useTask();
  const isClub = 'captains' in item;
  const name = isClub ? item.name : item.handle;

  const press = (ask: NonNullable<typeof change>) =>
    run(async () => {
      const answer = await ask();
      if (!answer.ok) say(answer.message);
      return answer;
    });

  return (
    <View row ai="center" style={styles.row}>
      <CircularImage
        url={isClub ? item.display_picture : item.profile_picture}
        size={44}
        defaultImage={isClub ? 'empty_clubs' : 'empty_user_profile'}
      />
      <View accessible f={1}>
        <Text numberOfLines={1} c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
          {name}
        </Text>
        <View row ai="center" style={styles.second}>
          <Text numberOfLines={1} style={styles.name}>
            {isClub ? 'CLUB' : item.name}
          </Text>
          {isClub && <Picture name="ClubIconPurple" width={14} />}
        </View>
      </View>
      <FollowButton
        testID={`invite-${name}`}
        of={name}
        text={capitalizeFirstLetter(state)}
        outlined={outlined}
        loading={isBusy}
        colors={['#41474D', '#191C1F']}
        onPress={change && (() => press(change))}
      />
    </View>
  );
};

const styles = {
  row: { height: 44, gap: 14, marginHorizontal: 16 },
  second: { gap: 6 },
  name: { flexShrink: 1, fontSize: 15, lineHeight: 20, color: Colors.WHITE_2_5 },
} as const;

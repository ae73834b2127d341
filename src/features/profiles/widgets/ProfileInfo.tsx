import { StyleSheet } from 'react-native';
import type { PlayerProfile } from '@/domain/records';
import { playerLink } from '@/domain/shareLinks';
import { openChat } from '@/doors/chat';
import { push } from '@/platform/navigation';
import { share } from '@/platform/sharing';
import { useUserId } from '@/store/hooks';
import { Button } from '@/ui/Button';
import { CircularImage } from '@/ui/CircularImage';
import { FaceStack } from '@/ui/FaceStack';
import { FollowButton } from '@/ui/FollowButton';
import { callToAction } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useFollow } from '@/ui/useFollow';
import { counted, mutualsText } from '../rules';
import { ReliabilityCard } from './ReliabilityCard';

type FollowKind = 'follower' | 'following' | 'mutual';

interface ProfileInfoProps {
  user: PlayerProfile;
  handleEdit: () => void;
  /** A count or the line of mutual followers was pressed. */
  handleClick: (kind: FollowKind) => void;
  handleGames?: () => void;
}

/** The head of a profile: who the player is, and what the viewer can do about it. */
export const ProfileInfo = ({ user, handleEdit, handleClick, handleGames }: ProfileInfoProps) => {
  const myId = useUserId();
  const isMe = user._id === myId;
  const bio = (user.bio ?? []).join(',');
  const { followers, following, mutuals = [], games_played_together: together = 0 } = user;

  return (
    <View ph={16}>
      <View row ai="center" style={styles.top}>
        <View
          onPress={() => push('UserImagePreview', { uri: user.profile_picture })}
          ao={1}
          testID="profile-picture"
          aria-label="Profile photo"
        >
          <CircularImage url={user.profile_picture} size={92} defaultImage="empty_user_profile" />
        </View>
        {isMe ? <OwnButtons userId={user._id} onEdit={handleEdit} /> : <FollowAndMessage user={user} />}
      </View>

      <Text role="heading" mt={18} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}>
        {user.name}
      </Text>
      <View row ai="center" mt={2} style={styles.line}>
        <Text style={styles.handle}>{`@${user.handle}`}</Text>
        {!isMe && following?.includes(myId) && <Text style={styles.tag}>Follows you</Text>}
        {user.super_host && (
          <View row ai="center" style={styles.superHost}>
            <Picture name="super_host" width={16} />
            <Text style={styles.superHostText}>Super Host</Text>
          </View>
        )}
      </View>
      {bio ? <Text style={styles.bio}>{bio}</Text> : null}

      <View row ai="center" mt={16} style={styles.line}>
        <Count
          count={followers?.length}
          word={followers?.length === 1 ? 'Follower' : 'Followers'}
          onPress={() => handleClick('follower')}
        />
        <View w={4} h={4} br={2} bg={Colors.WHITE_WHITE_3} />
        <Count count={following?.length} word="Following" onPress={() => handleClick('following')} />
      </View>
      {!isMe && mutuals.length > 0 && (
        <View
          row
          ai="center"
          mt={16}
          onPress={() => handleClick('mutual')}
          testID="mutuals"
          style={styles.mutuals}
        >
          <FaceStack
            pictures={mutuals.map(({ profile_picture }) => profile_picture)}
            size={26}
            overlap={8}
            ring={2}
            ground={Colors.BLACK_BG_BLACK}
          />
          <Text f={1} fs={14} lh={20} c={Colors.WHITE_2_5}>
            {mutualsText(mutuals)}
          </Text>
        </View>
      )}
      {!isMe && together > 0 && (
        <View row ai="center" mt={20} onPress={handleGames} testID="played-together" style={styles.together}>
          <Picture name="GameIcon" width={22} />
          <Text f={1} fs={16} lh={22} c={Colors.WHITE_WHITE_1}>
            {`Played ${counted(together, 'game')} together`}
          </Text>
          <Picture name="right_arrow" width={20} />
        </View>
      )}
      <ReliabilityCard user={user} />
    </View>
  );
};

const OwnButtons = ({ userId, onEdit }: { userId: string; onEdit: () => void }) => (
  <View row ai="center" style={styles.buttons}>
    <View
      center
      onPress={() => share(playerLink(userId))}
      testID="share-profile"
      aria-label="Share profile"
      style={styles.round}
    >
      <Picture name="share" width={20} />
    </View>
    <Button text="Edit Profile" h={40} w={128} onPress={onEdit} />
  </View>
);

const FollowAndMessage = ({ user }: { user: PlayerProfile }) => {
  const { _id, name, handle, profile_picture = '' } = user;
  const write = () => openChat({ selectedUser: { _id, name, handle, profile_picture } });
  return (
    <View row ai="center" style={styles.buttons}>
      <FollowButton
        testID={`follow-${handle}`}
        of={handle}
        colors={blue}
        containerStyle={styles.follow}
        {...useFollow(_id)}
      />
      <View center onPress={write} testID={`message-${handle}`} aria-label="Message" style={styles.round}>
        <Picture name="Message-lumoie" width={20} />
      </View>
    </View>
  );
};

const blue = callToAction as readonly [string, string];

/** Of a list that isn't known, the word alone. */
const Count = ({ count, word, onPress }: { count?: number; word: string; onPress: () => void }) => (
  <View row onPress={onPress} hitSlop={10} testID={word} style={styles.count}>
    {count !== undefined && <Text style={styles.number}>{count}</Text>}
    <Text fs={16} lh={22} c={Colors.WHITE_2_5}>
      {word}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  top: { justifyContent: 'space-between' },
  buttons: { gap: 12 },
  round: {
    width: 40,
    height: 40,
    borderWidth: 1,
    borderColor: '#2E3336',
    borderRadius: 20,
    backgroundColor: '#191A1C',
  },
  follow: { width: 116, height: 40, borderRadius: 20 },
  line: { gap: 10, flexWrap: 'wrap' },
  handle: { maxWidth: '100%', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_3 },
  tag: {
    paddingHorizontal: 8,
    borderRadius: 6,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 20,
    color: Colors.WHITE_2_5,
    backgroundColor: '#202226',
  },
  superHost: { gap: 4 },
  superHostText: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 20, color: '#FFBE43' },
  bio: { marginTop: 12, fontSize: 16, lineHeight: 23, color: Colors.WHITE_WHITE_2 },
  count: { gap: 6 },
  number: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  mutuals: { gap: 10 },
  together: {
    gap: 12,
    height: 54,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: '#222426',
    borderRadius: 14,
    backgroundColor: '#121315',
  },
});

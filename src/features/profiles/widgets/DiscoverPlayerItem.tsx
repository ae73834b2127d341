import { StyleSheet } from 'react-native';
import type { FollowListEntry } from '@/domain/records';
import { push } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { FollowButton } from '@/ui/FollowButton';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useFollow } from '@/ui/useFollow';
import { bestSport } from '../rules';
import { BestSport } from './BestSport';

/**
 * Waits for a use. A recommended player: how well they play or, without any rating, who of the viewer's friends
 * follows them.
 */
export const DiscoverPlayerItem = ({ player }: { player: FollowListEntry }) => {
  const { _id, handle, name, profile_picture, skill_rating, mutuals = [] } = player;
  const isMe = useAppSelector(({ loginReducer }) => loginReducer.user._id === _id);
  const follow = useFollow(_id);
  const { sport, rating } = bestSport(skill_rating);
  const open = () => push('UserProfile', { user_id: _id });

  return (
    <View row ai="center" style={styles.row}>
      <View isEcho onPress={open} ao={1} testID={`avatar-${handle}`}>
        <CircularImage url={profile_picture} size={44} defaultImage="club_empty_profile" />
      </View>
      <View f={1} onPress={isMe ? undefined : open} ao={1} testID={`player-${handle}`}>
        <Text numberOfLines={1} c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
          {handle}
        </Text>
        <Text numberOfLines={1} fs={15} lh={20} c={Colors.WHITE_WHITE_2}>
          {name}
        </Text>
        {sport && rating !== 0 ? (
          <BestSport sport={sport} rating={rating} />
        ) : (
          mutuals.length > 0 && (
            <View row ai="center" mt={6} style={styles.line}>
              <Picture name="profile-2" width={15} />
              <Text numberOfLines={1} style={styles.fact}>{`Followed by ${mutuals[0].handle}`}</Text>
            </View>
          )
        )}
      </View>
      {!isMe && (
        <FollowButton testID={`follow-${handle}`} of={handle} colors={['#41474D', '#191C1F']} {...follow} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  row: { gap: 14 },
  line: { gap: 6 },
  fact: { flexShrink: 1, fontSize: 14, lineHeight: 19, color: Colors.WHITE_2_5 },
});

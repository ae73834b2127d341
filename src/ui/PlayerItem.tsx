import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { skillLevelImage } from '@/domain/skill';
import { getPositionCommon } from '@/domain/sports';
import { CircularImage } from './CircularImage';
import { FollowButton } from './FollowButton';
import { Picture } from './Picture';
import { getWhite3ImageBasedOnSport } from './sportPictures';
import { Text } from './Text';
import { Colors } from './theme';
import { View } from './View';

interface PlayerItemProps {
  imageUrl?: string;
  /** The handle. */
  nickName?: string;
  /** A badge after the handle. */
  nickNameSvg?: ReactNode;
  name?: string;
  /** -1000 and "" are unrated. */
  skillLevel?: number | string;
  /** Says so in place of the level. */
  rookie?: boolean;
  position?: string;
  /** Its picture stands in place of the position. */
  sport?: string;
  /** Leaves the line with skill and sport out. */
  club?: boolean;
  /** Leaves the mark of the unrated, and sport or position, out. */
  toggle?: boolean;
  verified?: boolean;
  paid?: boolean;
  /** For not paying. */
  reported?: boolean;
  noshow?: boolean;
  showFollowing?: boolean;
  /** The follow button's text. */
  text?: string;
  loading?: boolean;
  /** Of the follow button. */
  onPress?: () => void;
  onPlayerClick?: () => void;
  /** Of the photo. */
  handleProfile?: () => void;
}

export const PlayerItem = ({
  imageUrl = '',
  nickName = '',
  nickNameSvg,
  name = '',
  skillLevel = -1000,
  rookie = false,
  position = '',
  sport,
  club = false,
  toggle = false,
  verified = false,
  paid = false,
  reported = false,
  noshow = false,
  showFollowing,
  text = 'Following',
  loading = false,
  onPress,
  onPlayerClick,
  handleProfile,
}: PlayerItemProps) => {
  const skill = [0, -1000].includes(Number(skillLevel)) ? undefined : skillLevelImage(skillLevel);
  const level = rookie ? { img: 'Rookie', tag: 'Rookie' } : skill;
  return (
    <View row style={playerItemStyles.row}>
      <View
        as="flex-start"
        onPress={handleProfile}
        ao={1}
        testID={`avatar-${nickName}`}
        isEcho={handleProfile === onPlayerClick}
        aria-label={handleProfile && `Profile of ${nickName}${noshow ? ', no-show' : ''}`}
      >
        <CircularImage url={imageUrl} size={44} defaultImage="empty_user_profile" />
        {noshow && (
          <View center style={playerItemStyles.noShow}>
            <Picture name="no-show" width={24} />
          </View>
        )}
      </View>

      <View f={1}>
        <View onPress={onPlayerClick} ao={1} testID={`player-${nickName}`}>
          <View row ai="center" style={playerItemStyles.line}>
            <Text numberOfLines={1} style={playerItemStyles.handle}>
              {nickName}
            </Text>
            {nickNameSvg}
          </View>
          <Text numberOfLines={1} style={playerItemStyles.name}>
            {name}
          </Text>
        </View>

        {!club && (
          <View accessible row ai="center" style={playerItemStyles.line}>
            {level ? (
              <>
                <Picture name={level.img} width={16} />
                <Text style={playerItemStyles.skill}>{level.tag}</Text>
              </>
            ) : (
              !toggle && (
                <>
                  <View style={playerItemStyles.unrated} />
                  <Text says="Unrated" c={Colors.WHITE_2_5}>
                    {'- '}
                  </Text>
                </>
              )
            )}
            {!toggle && Boolean(sport || position) && (
              <>
                <View style={playerItemStyles.dot} />
                {sport ? (
                  <Picture name={getWhite3ImageBasedOnSport(sport)} width={16} label={sport} />
                ) : (
                  <Text style={playerItemStyles.position}>{getPositionCommon(position)}</Text>
                )}
              </>
            )}
          </View>
        )}

        {verified && skill && (
          <LinearGradient colors={skill.colors} style={playerItemStyles.verified}>
            <Text style={[playerItemStyles.verifiedText, { color: skill.color }]}>Verified</Text>
          </LinearGradient>
        )}
        {paid && <Text style={[playerItemStyles.capsule, playerItemStyles.paid]}>Paid</Text>}
        {reported && !paid && (
          <Text style={[playerItemStyles.capsule, playerItemStyles.reported]}>Reported</Text>
        )}
      </View>

      {showFollowing && (
        <FollowButton
          testID={`follow-${nickName}`}
          of={nickName}
          text={text}
          loading={loading}
          onPress={onPress}
          colors={['#41474D', '#191C1F']}
          containerStyle={playerItemStyles.follow}
        />
      )}
    </View>
  );
};

export const playerItemStyles = StyleSheet.create({
  row: { gap: 14 },
  line: { gap: 6 },
  handle: {
    flexShrink: 1,
    fontFamily: 'Nexa-Bold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
  name: { fontSize: 15, lineHeight: 20, color: Colors.WHITE_WHITE_2 },
  // Level with the photo.
  follow: { marginTop: 4 },
  noShow: {
    ...StyleSheet.absoluteFill,
    borderRadius: 22,
    backgroundColor: 'rgba(25, 26, 28, 0.8)',
  },
  unrated: {
    width: 17,
    height: 17,
    borderRadius: 8.5,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#5C5A5A',
  },
  skill: { lineHeight: 20, color: '#7B818C' },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: Colors.WHITE_WHITE_3 },
  position: { fontFamily: 'Nexa-Bold', color: Colors.BLUE_BLUE_1 },
  verified: { alignSelf: 'flex-start', marginTop: 8, padding: 1, borderRadius: 13 },
  verifiedText: {
    paddingHorizontal: 12,
    borderRadius: 12,
    overflow: 'hidden',
    fontFamily: 'Nexa-Bold',
    fontSize: 12,
    lineHeight: 23,
    backgroundColor: Colors.BLACK_BG_BLACK,
  },
  capsule: {
    alignSelf: 'flex-start',
    marginTop: 8,
    borderRadius: 13,
    overflow: 'hidden',
    fontFamily: 'Nexa-Bold',
    fontSize: 13,
    lineHeight: 25,
    textAlign: 'center',
  },
  paid: { width: 60, color: '#A78EE6', backgroundColor: '#272039' },
  reported: { width: 91, color: '#D98080', backgroundColor: '#332323' },
});

import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PlayerToFollow } from '@/domain/records';
import { bestSport } from '@/features/profiles/rules';
import { BestSport } from '@/features/profiles/widgets/BestSport';
import { push } from '@/platform/navigation';
import { CircularImage } from '@/ui/CircularImage';
import { useDeviceWidth } from '@/ui/Device';
import { FollowButton } from '@/ui/FollowButton';
import { LineComponent } from '@/ui/LineComponent';
import { Strip, type StripHandle } from '@/ui/Strip';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useFollow } from '@/ui/useFollow';

interface ToFollowListProps {
  data: PlayerToFollow[];
  hasTopBorder?: boolean;
}

const most = 10;
/** With more players than this there is a way to all of them. */
const few = 4;
/** The strip moves on with each player who is followed, but rests here. */
const restsAt = 2;

/** Players whom the signed-in one may like to follow. */
export const ToFollowList = ({ data, hasTopBorder = false }: ToFollowListProps) => {
  const strip = useRef<StripHandle>(null);
  const players = data.slice(0, most);
  const width = useDeviceWidth() - 100;
  if (players.length === 0) return null;

  const moveOnFrom = (at: number) => {
    if (at === restsAt || at >= players.length - 1) return;
    // In the browser the pressed button, which turns busy now, would hold the strip where it is.
    requestAnimationFrame(() => strip.current?.scrollToIndex({ index: at + 1, viewOffset: 16 }));
  };
  return (
    <>
      {hasTopBorder && <LineComponent style={styles.border} />}
      <View row ai="center" h={46} ph={16} pb={16}>
        <Text role="heading" f={1} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
          Players to follow
        </Text>
        {data.length > few && (
          <View onPress={() => push('FindFriends', { from: 'Lumo' })} testID="See More" hitSlop={12}>
            <Text c={Colors.BLUE_BLUE_1} style={Typo.C_3_SEE_ALL_NEXA_BOLD_14_1}>
              See More
            </Text>
          </View>
        )}
      </View>
      <Strip
        ref={strip}
        items={players}
        keyOf={({ _id }) => _id}
        itemWidth={width}
        renderItem={(player, at) => (
          <PlayerCard player={player} width={width} onFollow={() => moveOnFrom(at)} />
        )}
      />
    </>
  );
};

interface PlayerCardProps {
  player: PlayerToFollow;
  width: number;
  onFollow: () => void;
}

const PlayerCard = ({ player, width, onFollow }: PlayerCardProps) => {
  const { _id, handle, name, profile_picture, skill_rating } = player;
  const { sport, rating } = bestSport(skill_rating);
  const follow = useFollow(_id, { onPress: onFollow });
  return (
    <View w={width} h={cardHeight} style={styles.card}>
      <View
        row
        f={1}
        onPress={() => push('UserProfile', { user_id: _id })}
        testID={`player ${handle}`}
        style={styles.person}
      >
        <CircularImage url={profile_picture} size={56} defaultImage="empty_user_profile" />
        <View f={1}>
          <Text numberOfLines={1} c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
            {handle}
          </Text>
          <Text numberOfLines={1} fs={15} lh={20} c={Colors.WHITE_WHITE_2}>
            {name}
          </Text>
          {sport && rating > 0 && <BestSport sport={sport} rating={rating} />}
        </View>
      </View>
      <View ph={14} pb={14}>
        <FollowButton
          testID={`follow ${handle}`}
          of={handle}
          colors={['#41474D', '#191C1F']}
          containerStyle={styles.follow}
          {...follow}
        />
      </View>
    </View>
  );
};

const cardHeight = 142;

export const toFollowHeight = 25 + 46 + cardHeight;

const styles = StyleSheet.create({
  border: { marginHorizontal: 16, marginBottom: 24 },
  card: {
    borderWidth: 1,
    borderColor: Colors.CARD_BORDER,
    borderRadius: 16,
    backgroundColor: '#121315',
  },
  person: { gap: 14, padding: 14, paddingBottom: 0 },
  follow: { width: '100%', height: 32, borderRadius: 16 },
});

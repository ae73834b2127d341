import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { pickColors } from '@/domain/colors';
import type { ListedGame, ShoutoutGiver } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { gameOpened } from '@/features/games/events';
import { push } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { useDeviceWidth } from '@/ui/Device';
import { callToAction } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { GameDetailsChip } from './GameDetailsChip';
import { HostLine } from './HostLine';
import { InvitingLine } from './InvitingLine';

interface LumoCardProps {
  item: ListedGame;
  /** Where the card stands. */
  look: keyof typeof looks;
  width: number;
  /** Who invites the player to the game; they take the host's place. */
  inviting?: ShoutoutGiver[];
}

interface Look {
  /** The places of the tap, as the analytics name them. */
  from: string;
  cleverTapFrom: string;
  /** What the picture names: how the game is played, or where. */
  names: 'format' | 'venue';
  chip?: { list?: boolean; levels?: boolean };
}

const looks = {
  venue: {
    from: 'Venue Page',
    cleverTapFrom: 'Venues Page',
    names: 'format',
    chip: { levels: true },
  },
  list: {
    from: 'See All in Games Tab',
    cleverTapFrom: 'Games Tab - Sport See All Page',
    names: 'format',
    chip: { levels: true, list: true },
  },
  tab: { from: 'Games Tab', cleverTapFrom: 'Games Tab', names: 'venue' },
  invites: { from: 'Games Tab', cleverTapFrom: 'Your Invites', names: 'venue' },
} satisfies Record<string, Look>;

/** A public game in a strip or list: who hosts it, where and when it is, and how full. */
export const LumoCard = ({ item, look, width, inviting }: LumoCardProps) => {
  const dispatch = useAppDispatch();
  const { from, cleverTapFrom, names, chip }: Look = looks[look];
  const { name, area, spotlight_picture, venue_cover_picture } = item.venue.venue;
  const isOfDrop = item.game_drop || item.game_collection;

  const open = () => {
    const details = { Venue: `${name}, ${area}`, 'Sport Name': item.sport_name };
    const told = { ...item, feed: Boolean(item.feed) };
    dispatch(gameOpened(told, from, { cleverTapFrom, ...details }));
    push('GameDetails', { game: item });
  };

  return (
    <View w={width}>
      {inviting ? <InvitingLine game={item} inviting={inviting} /> : <HostLine host={item.host[0]} />}
      <View onPress={open} ao={0.9} testID={`game ${item.name}`}>
        <View h={pictureHeight} mb={14} style={styles.picture}>
          <Image
            uri={spotlight_picture || venue_cover_picture?.[0]}
            resizeMode="cover"
            // Nothing else tells the sport.
            accessibilityLabel={item.sport_name}
            style={{ width, height: pictureHeight }}
          />
          {isOfDrop && (
            <LinearGradient colors={pickColors(item.color_code)} style={styles.drop}>
              {item.game_drop ? (
                <Picture name="gift_box" width={14} />
              ) : item.icon ? (
                <Image uri={item.icon} style={styles.icon} />
              ) : null}
              <Text numberOfLines={1} style={styles.dropText}>
                {item.description_text ?? ''}
              </Text>
            </LinearGradient>
          )}
          {names === 'venue' ? (
            <View as="center" style={styles.venue}>
              <Text numberOfLines={1} style={styles.tag}>
                {name}
              </Text>
            </View>
          ) : (
            <LinearGradient colors={callToAction} style={styles.format}>
              <Text style={styles.tag}>{capitalizeFirstLetter(item.type)}</Text>
            </LinearGradient>
          )}
        </View>
        <GameDetailsChip game={item} {...chip} />
      </View>
    </View>
  );
};

const pictureHeight = 168;

/** Where a card may have the whole width of a small phone. */
export const useWideCardWidth = () => Math.min(309, useDeviceWidth() - 32);

/** Without the levels, which not every game has. */
export const gameCardHeight = 54 + pictureHeight + 14 + 44;

const styles = StyleSheet.create({
  picture: { borderRadius: 10, overflow: 'hidden', backgroundColor: Colors.DARK_GREY },
  drop: {
    position: 'absolute',
    left: 0,
    top: 12,
    maxWidth: '80%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 28,
    paddingLeft: 10,
    paddingRight: 14,
    borderTopRightRadius: 14,
    borderBottomRightRadius: 14,
  },
  icon: { width: 14, height: 14 },
  dropText: { flexShrink: 1, fontFamily: 'Nexa-TextBold', fontSize: 13, lineHeight: 18, color: '#fff' },
  format: {
    position: 'absolute',
    right: 0,
    bottom: 12,
    height: 30,
    paddingHorizontal: 14,
    borderTopLeftRadius: 15,
    borderBottomLeftRadius: 15,
    justifyContent: 'center',
  },
  venue: {
    position: 'absolute',
    bottom: 0,
    maxWidth: '86%',
    height: 30,
    paddingHorizontal: 16,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    justifyContent: 'center',
    backgroundColor: 'rgba(12, 12, 13, 0.82)',
  },
  tag: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
});

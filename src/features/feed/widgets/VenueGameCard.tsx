/*
 * Draws one public game as a card of a given width: its host on top, then a picture with the
 * game's type on it, then the details chip. The card has two separate press areas, one leading to
 * the host's profile and the other to the game. Each press also dispatches an analytics event next
 * to the navigation, and both take their data from the same listed game.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import type { ListedGame } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { gameOpened } from '@/features/games/events';
import { push } from '@/platform/navigation';
import { storeMixPanelEvent } from '@/store/actions/analytics';
import { useAppDispatch } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { callToAction } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { GameDetailsChip } from './GameDetailsChip';

type VenueGameCardProps = {
  item: ListedGame;
  width: number;
};

/** A public game on its venue's page. */
export const VenueGameCard = ({ item, width }: VenueGameCardProps) => {
  const dispatch = useAppDispatch();
  const { venue, sport_name } = item;
  // What describes the place sits one level down, and both levels must be there, since
  // destructuring undefined throws. The cover pictures may be missing: the first of them is used
  // only when there is no spotlight picture.
  const { name, area, spotlight_picture, venue_cover_picture } = venue.venue;
  // Undefined when the host list is empty; the host row is then left out and the card starts with
  // the picture. Further hosts are not shown.
  const [host] = item.host;

  // Reports the opening with the venue and sport, then passes the whole listed game to the details
  // screen, not just its id.
  const open = () => {
    const details = { Venue: `${name}, ${area}`, 'Sport Name': sport_name };
    dispatch(gameOpened(item, 'Venue Page', { cleverTapFrom: 'Venues Page', ...details }));
    push('GameDetails', { game: item });
  };

  // Reads the host without a check, which holds because its only caller is the row drawn when
  // there is a host.
  const openHost = () => {
    push('UserProfile', { user_id: host._id });
    const player = { 'Other User Handle': host.handle, 'Other User Name': host.name };
    dispatch(storeMixPanelEvent('Other Vesk ID', { ...player, From: 'Lumo' }));
  };

  return (
    <View w={width}>
      {host && (
        <View row ai="center" mb={12} style={{ gap: 10 }} onPress={openHost} testID={`host ${host.handle}`}>
          <CircularImage url={host.profile_picture} size={42} defaultImage="empty_user_profile" />
          <View f={1}>
            <Text numberOfLines={1} style={styles.host}>
              {host.handle}
            </Text>
            {host.super_host && (
              <View row ai="center" style={{ gap: 4 }}>
                <Picture name="super_host" width={16} />
                <Text style={styles.superHost}>Super Host</Text>
              </View>
            )}
          </View>
        </View>
      )}
      <View onPress={open} ao={0.9} testID={`game ${item.name}`}>
        <View h={168} mb={14} style={styles.picture}>
          <Image
            uri={spotlight_picture || venue_cover_picture?.[0]}
            resizeMode="cover"
            style={{ width, height: 168 }}
          />
          <LinearGradient colors={callToAction} style={styles.format}>
            <Text style={styles.formatText}>{capitalizeFirstLetter(item.type)}</Text>
          </LinearGradient>
        </View>
        <GameDetailsChip game={item} />
      </View>
    </View>
  );
};

/**
 * The picture box hides its overflow so that the image follows the rounded corners. The type label
 * is placed against the right edge of that box, hence rounded on its left side only.
 */
const styles = StyleSheet.create({
  host: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  superHost: { fontFamily: 'Nexa-TextRegular', fontSize: 13, lineHeight: 18, color: Colors.WHITE_WHITE_3 },
  picture: { borderRadius: 10, overflow: 'hidden', backgroundColor: Colors.DARK_GREY },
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
  formatText: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
});

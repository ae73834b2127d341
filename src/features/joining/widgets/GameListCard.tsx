import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isAmong } from '@/domain/games';
import { receiptRoute } from '@/domain/receipts';
import type { ListedGame } from '@/domain/records';
import { takenSpots } from '@/domain/spots';
import { statusColor, statusIcons, statusText } from '@/domain/status';
import { inCapitals } from '@/domain/text';
import { india } from '@/domain/time';
import { openGame } from '@/doors/game';
import { reportGameOpen } from '@/features/games/events';
import { push } from '@/platform/navigation';
import { useUserId } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { DashedLine } from '@/ui/DashedLine';
import { Picture } from '@/ui/Picture';
import { getWhite2ImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Device, Text, View } from '@/ui/UiKit';
import { isYetToJoin } from '../rules';

interface GameListCardProps {
  item: ListedGame;
  /** Whoever opens it isn't counted as coming from their games. */
  silent?: boolean;
  /** What opens for those who are in the game: its page, if nothing is said. */
  open?: () => void;
  /** Stands at the foot in place of sport, players and status. */
  children?: ReactNode;
}

/** One of a player's own games in a list: a tap opens what fits their part in it. */
export const GameListCard = ({ item, silent = false, open, children }: GameListCardProps) => {
  const userId = useUserId();
  const { name, start_time, end_time, venue, sport_name, limit, users, players_left } = item;
  const isPlayer = isAmong(users, userId);
  const hasLeft = !isPlayer && isAmong(players_left, userId);
  const isWaiting = !isPlayer && !hasLeft && isAmong(item.waitlist, userId);
  const mark = isWaiting ? '(On Waitlist)' : isYetToJoin(item, userId) && '(Not joined yet)';
  const status = statusText(hasLeft ? 'Left' : item.split_status || item.booking_status);

  const openPage = () => openGame(item, userId, { from: 'others' });
  const press = () => {
    if (hasLeft) push(receiptRoute(item, userId), { gameId: item._id });
    else if (isWaiting) push('GameDetails', { gameId: item._id });
    else if (!item.conversation) (open ?? openPage)();
    if (!silent) reportGameOpen(item, 'Your Games');
  };

  return (
    <View onPress={press} ao={1} testID={`game ${name}`}>
      <LinearGradient colors={['#1B1D20', '#121315']} style={styles.card}>
        {isWaiting ? (
          <Picture name="waitlist_game" width={44} height={44} />
        ) : (
          <CircularImage url={venue.venue.venue_display_picture} size={44} />
        )}
        <View f={1}>
          <View row ai="center" style={styles.names}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {mark && (
              <Text numberOfLines={1} style={styles.mark}>
                {mark}
              </Text>
            )}
          </View>
          <Text numberOfLines={1} style={styles.text}>
            {[start_time, end_time].map((time) => india(time).format('hh:mm a')).join(' - ')}
          </Text>
          <Text numberOfLines={1} style={styles.text}>
            {`${venue.venue.name}, ${venue.venue.area}`}
          </Text>
          <DashedLine />
          {children ?? (
            <View row style={[styles.chips, Device.width < 360 && styles.underPicture]}>
              <Chip>
                <Picture name={getWhite2ImageBasedOnSport(sport_name)} width={16} label={sport_name} />
              </Chip>
              {status !== 'cancelled' && (
                <Chip>
                  <Picture name="People" width={16} />
                  <Text says={`${takenSpots(item)} of ${limit} players`} style={styles.count}>
                    {takenSpots(item)}
                    <Text style={styles.limit}>{`/${limit}`}</Text>
                  </Text>
                </Chip>
              )}
              <Chip>
                {status === 'completed' ? (
                  <Picture name={statusIcons(status)} width={16} label={status} />
                ) : (
                  <Text style={[styles.status, { color: statusColor(status) ?? Colors.WHITE_WHITE_2 }]}>
                    {inCapitals(status)}
                  </Text>
                )}
              </Chip>
            </View>
          )}
        </View>
      </LinearGradient>
    </View>
  );
};

const Chip = ({ children }: { children: ReactNode }) => (
  <View row center style={styles.chip}>
    {children}
  </View>
);

export const gameListCardHeight = 166;

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    height: gameListCardHeight,
    padding: 16,
    gap: 14,
    borderRadius: 18,
    borderWidth: 1,
    borderColor: Colors.CARD_BORDER,
  },
  names: { gap: 8, marginBottom: 4 },
  name: {
    flexShrink: 1,
    fontFamily: 'Nexa-Bold',
    fontSize: 16,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_1,
  },
  mark: {
    flexShrink: 0,
    fontFamily: 'Nexa-TextRegular',
    fontSize: 13,
    lineHeight: 20,
    color: Colors.WHITE_WHITE_3,
  },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_2_5 },
  chips: { gap: 8 },
  // A narrow phone has no room for them beside it.
  underPicture: { marginLeft: -58 },
  chip: {
    height: 32,
    minWidth: 32,
    paddingHorizontal: 10,
    gap: 6,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: '#2F3235',
  },
  count: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20, color: Colors.WHITE_WHITE_1 },
  limit: { fontFamily: 'Nexa-TextRegular', color: Colors.WHITE_WHITE_3 },
  status: { fontFamily: 'Nexa-Bold', fontSize: 14, lineHeight: 20 },
});

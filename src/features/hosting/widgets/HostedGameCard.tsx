import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { getDates } from '@/domain/days';
import type { AnyGame, ListedGame } from '@/domain/records';
import { takenSpots } from '@/domain/spots';
import { statusIcons, statusText } from '@/domain/status';
import { capitalizeFirstLetter } from '@/domain/text';
import { india } from '@/domain/time';
import { FactChip, FactLine, factText, PriceChip } from '@/features/games/widgets/Fact';
import { shownPrice } from '@/features/joining/rules';
import { FillBar } from '@/features/joining/widgets/FillBar';
import { DashedLine } from '@/ui/DashedLine';
import { useDeviceWidth } from '@/ui/Device';
import { callToAction } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { getNewBlueImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Image, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';

interface HostedGameCardProps {
  game: AnyGame & Pick<ListedGame, 'game_drop' | 'game_collection' | 'description_text' | 'icon'>;
  /** On the screen of one collection, which need not be named again. */
  game_drop_toggle?: boolean;
  /** What the host has put on the bill, where the game's own receipt is at hand. */
  added?: number;
}

/** A game at a glance. Whoever wants it to be pressed lays it into something that can be. */
export const HostedGameCard = ({ game, game_drop_toggle = false, added }: HostedGameCardProps) => {
  const { name, image, sport_name, start_time, end_time, venue, limit, venue_distance } = game;
  const { game_drop, game_collection, description_text, icon } = game;
  const [start, end] = [india(start_time), india(end_time)];
  const day = useAsOfNow((now) => getDates(start_time, now));
  const deviceWidth = useDeviceWidth();
  const isBooked = statusText(game.booking_status) === 'booked';

  return (
    <View>
      <LinearGradient colors={['#242529', '#1D1F24']} style={styles.card}>
        <View row>
          <Image
            uri={image || venue.venue.venue_display_picture}
            resizeMode="cover"
            style={[styles.picture, { width: deviceWidth * 0.29 }]}
          />
          <View f={1} p={14}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <FactLine
              icon={getNewBlueImageBasedOnSport(sport_name)}
              text={`${capitalizeFirstLetter(sport_name)}  •  ${capitalizeFirstLetter(game.type)}`}
            />
            <DashedLine />
            <View style={{ gap: 10 }}>
              <FactLine icon="Date" text={`${day}  •  ${start.format('MMM Do')}`} />
              <FactLine icon="Time" text={`${start.format('h:mm a')} - ${end.format('h:mm a')}`} />
              <FactLine icon="location_grey" text={`${venue.venue.name}, ${venue.venue.area}`} />
            </View>
          </View>
        </View>
        <View p={14} style={styles.lower}>
          <View row ai="center" style={{ gap: 10 }}>
            <Picture name="People" width={18} />
            <FillBar taken={takenSpots(game)} limit={limit} />
          </View>
          <View row style={styles.chips}>
            {venue_distance ? (
              <FactChip>
                <Picture name="location_grey" width={14} />
                <Text style={factText}>{`${Number(venue_distance).toFixed(1)} km`}</Text>
              </FactChip>
            ) : null}
            <PriceChip price={shownPrice(game, added)} />
            <FactChip>
              <Text style={[factText, { color: isBooked ? '#69A359' : '#CB984E' }]}>
                {isBooked ? 'Booked' : 'Yet to book'}
              </Text>
              <Picture name={statusIcons(game.booking_status)} width={14} />
            </FactChip>
          </View>
        </View>
      </LinearGradient>
      {game_drop && (
        <Pill
          icon={<Picture name="gift_box" width={16} />}
          text={[description_text, 'Game Drop'].filter(Boolean).join('  •  ')}
        />
      )}
      {game_collection && !game_drop_toggle && description_text ? (
        <Pill icon={icon ? <Image uri={icon} style={styles.icon} /> : null} text={description_text} />
      ) : null}
    </View>
  );
};

/** Why the game is offered. */
const Pill = ({ icon, text }: { icon: ReactNode; text: string }) => (
  <LinearGradient colors={callToAction} start={{ x: 0, y: 0 }} end={{ x: 1, y: 0 }} style={styles.pill}>
    {icon}
    <Text numberOfLines={1} style={styles.pillText}>
      {text}
    </Text>
  </LinearGradient>
);

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: '#2B2E30', borderRadius: 14, overflow: 'hidden' },
  picture: { backgroundColor: Colors.DARK_GREY },
  name: {
    marginBottom: 8,
    fontFamily: 'Nexa-Bold',
    fontSize: 17,
    lineHeight: 23,
    color: Colors.WHITE_WHITE_1,
  },
  lower: { gap: 14, borderTopWidth: 1, borderTopColor: '#2B2E30' },
  chips: { gap: 8, flexWrap: 'wrap' },
  pill: {
    flexDirection: 'row',
    alignSelf: 'flex-start',
    alignItems: 'center',
    gap: 8,
    height: 30,
    marginTop: 10,
    paddingHorizontal: 12,
    borderRadius: 15,
  },
  pillText: { flexShrink: 1, fontFamily: 'Nexa-TextBold', fontSize: 13, lineHeight: 18, color: '#fff' },
  icon: { width: 16, height: 16 },
});

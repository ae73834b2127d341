import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { getDates } from '@/domain/days';
import { getDistanceFromLatLonInKm } from '@/domain/distance';
import type { Game } from '@/domain/records';
import { takenSpots } from '@/domain/spots';
import { statusIcons } from '@/domain/status';
import { capitalizeFirstLetter } from '@/domain/text';
import { india } from '@/domain/time';
import { openGameVenue } from '@/features/games/events';
import { push } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { CircularImage } from '@/ui/CircularImage';
import { PageSection } from '@/ui/PageSection';
import { Picture } from '@/ui/Picture';
import { getNewBlueImageBasedOnSport } from '@/ui/sportPictures';
import { Colors, Image, Text, Typo, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';
import { shownPrice } from '../rules';
import { FillBar } from './FillBar';

export const gamePictureHeight = 232;

interface GameDetailsCardProps {
  game: Game;
  /** What the host has put on the bill. */
  added?: number;
}

/** What a player wants to know before they join: what, when, where, with how many and for how much. */
export const GameDetailsCard = ({ game, added }: GameDetailsCardProps) => {
  const dispatch = useAppDispatch();
  const { name, sport_name, start_time, end_time, venue, booking_status, courts, description } = game;
  const { spotlight_picture, venue_cover_picture } = venue.venue;
  const picture = spotlight_picture || venue_cover_picture?.[0];
  const [start, end] = [india(start_time), india(end_time)];
  const day = useAsOfNow((now) => getDates(start_time, now));
  const format = capitalizeFirstLetter(game.type);
  const isBooked = booking_status === 'booked';
  const price = shownPrice(game, added);
  const place = sport_name === 'swimming' ? 'Spot' : 'Court';

  return (
    <>
      <View ph={16} pt={28} pb={28}>
        <View style={styles.picture}>
          <Image uri={picture} resizeMode="cover" style={StyleSheet.absoluteFill} />
        </View>
        <View row ai="center" mt={22} mb={18} style={{ gap: 16 }}>
          <Text role="heading" f={1} style={styles.name}>
            {name}
          </Text>
          <View
            center
            onPress={() => push('ShareNew', { share_page: false, gameId: game._id })}
            testID="share"
            aria-label="Share"
            style={styles.share}
          >
            <Picture name="Invite" width={20} />
          </View>
        </View>
        <View style={{ gap: 14 }}>
          <Line
            icon={getNewBlueImageBasedOnSport(sport_name)}
            texts={[capitalizeFirstLetter(sport_name), format]}
          />
          <Line icon="Date" texts={[day, start.format('MMM Do, dddd')]} />
          <Line icon="Time" texts={[`${start.format('h:mm a')} - ${end.format('h:mm a')}`]} />
          <View row ai="center" style={styles.line}>
            <Picture name="People" width={20} />
            <FillBar taken={takenSpots(game)} limit={game.limit} />
          </View>
        </View>
        <View row mt={20} style={styles.pills}>
          <View row ai="center" style={styles.pill}>
            <Picture name="rupee_white_2" width={13} tint={pillColor} />
            <Text says={`₹${price} per player`} style={styles.pillText}>
              {`${price} /`}
            </Text>
            <Picture name="Person" width={14} tint={pillColor} />
          </View>
          {game.private_game && (
            <View row ai="center" style={styles.pill}>
              <Text style={styles.pillText}>🤐 Private</Text>
            </View>
          )}
        </View>
      </View>

      <PageSection heading="Venue">
        <View
          row
          ai="center"
          onPress={() => dispatch(openGameVenue(game, 'Game Profile'))}
          testID="venue"
          style={styles.venue}
        >
          <CircularImage url={picture} size={50} />
          <View f={1}>
            <Text numberOfLines={1} style={styles.venueName}>
              {`${venue.venue.name}, ${venue.venue.area}`}
            </Text>
            <Distance to={venue.venue.latLong} />
          </View>
          <Picture name="chevron-right" width={22} />
        </View>
        <View row mt={18} style={styles.pills}>
          <View row ai="center" style={styles.pill}>
            <Text style={[styles.pillText, { color: isBooked ? '#69A359' : '#CB984E' }]}>
              {isBooked ? 'Slot Booked' : 'Yet to book'}
            </Text>
            <Picture name={statusIcons(booking_status)} width={16} />
          </View>
          <View row ai="center" style={styles.pill}>
            <Text style={styles.pillText}>
              <Parted texts={[format, `${courts} ${place}${courts === 1 ? '' : 's'}`]} />
            </Text>
          </View>
        </View>
      </PageSection>

      {description ? (
        <PageSection heading="Description">
          <Text style={styles.description}>{description}</Text>
        </PageSection>
      ) : null}
    </>
  );
};

const Line = ({ icon, texts }: { icon: string; texts: string[] }) => (
  <View row ai="center" style={styles.line}>
    <Picture name={icon} width={20} />
    <Text numberOfLines={1} f={1} style={styles.text}>
      <Parted texts={texts} />
    </Text>
  </View>
);

/** Words with a blue dot between them, inside a text. */
const Parted = ({ texts }: { texts: string[] }) =>
  texts.map((text, index) => (
    <Fragment key={text}>
      {index > 0 && <Text style={styles.dot}>{'  •  '}</Text>}
      {text}
    </Fragment>
  ));

const Distance = ({ to: [latitude, longitude] }: { to: Game['venue']['venue']['latLong'] }) => {
  const { lat, lng } = useAppSelector(({ userReducer }) => userReducer.user_location);
  if (lat === undefined || lng === undefined) return null;
  const kilometres = getDistanceFromLatLonInKm(latitude, longitude, lat, lng);
  if (Number.isNaN(kilometres)) return null;
  return <Text style={styles.distance}>{`${kilometres.toFixed(1)} km from your location`}</Text>;
};

const pillColor = '#B4B4B8';

const styles = StyleSheet.create({
  picture: { height: gamePictureHeight, borderRadius: 14, overflow: 'hidden', backgroundColor: '#373739' },
  name: { fontFamily: 'Nexa-ExtraBold', fontSize: 25, lineHeight: 32, color: Colors.WHITE_WHITE_1 },
  share: { width: 40, height: 40, borderRadius: 20, borderWidth: 1, borderColor: '#2F3235' },
  line: { gap: 12 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  dot: { fontSize: 16, lineHeight: 22, color: Colors.BLUE_BLUE_1 },
  pills: { gap: 10, flexWrap: 'wrap' },
  pill: {
    height: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
    borderWidth: 1,
    borderColor: '#2F3235',
    gap: 6,
  },
  pillText: { fontFamily: 'Nexa-TextBold', fontSize: 14, lineHeight: 20, color: pillColor },
  venue: { gap: 14 },
  venueName: { fontFamily: 'Nexa-TextBold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  distance: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_2_5 },
  description: { ...Typo.BODY_NEXA_TEXT_REGULAR_16, lineHeight: 24, color: Colors.WHITE_WHITE_2 },
});

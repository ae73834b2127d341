import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { getDates } from '@/domain/days';
import { isAmong, pricePerHead } from '@/domain/games';
import type { ListedGame } from '@/domain/records';
import { takenSpots } from '@/domain/spots';
import { daysFromToday, india } from '@/domain/time';
import { openGame } from '@/doors/game';
import { reportGameOpen } from '@/features/games/events';
import { isYetToJoin } from '@/features/joining/rules';
import { push } from '@/platform/navigation';
import { useUserId } from '@/store/hooks';
import { Button } from '@/ui/Button';
import { CircularImage } from '@/ui/CircularImage';
import type { Gradient } from '@/ui/gradient';
import { Picture } from '@/ui/Picture';
import { Colors, Text, View } from '@/ui/UiKit';
import { useAsOfNow } from '@/ui/useNow';

const purple: Gradient = ['rgb(102, 69, 158)', 'rgb(74, 44, 125)'];

/** What a game may ask of the player before anything else. */
const deeds: Record<string, { label: string; colors: Gradient } | undefined> = {
  pickMVP: { label: 'Pick MVP', colors: ['rgb(208, 152, 44)', 'rgb(166, 119, 28)'] },
  pay: { label: 'Pay', colors: purple },
  claim: { label: 'Claim', colors: ['rgb(43, 105, 214)', 'rgb(28, 83, 178)'] },
  split: { label: 'Split', colors: purple },
};

interface UpcomingGameCardProps {
  item: ListedGame;
  width: number;
}

/** One of the player's next games, with the next step that it asks for. */
export const UpcomingGameCard = ({ item, width }: UpcomingGameCardProps) => {
  const userId = useUserId();
  // Until the next load, which brings a new record.
  const [putAside, setPutAside] = useState<ListedGame>();
  const { name, image, type, limit } = item;
  const deed = putAside === item ? undefined : deeds[type];
  const isPlayer = isAmong(item.users, userId);
  const isWaiting = !isPlayer && isAmong(item.waitlist, userId);
  const mark = isWaiting ? '(On Waitlist)' : !deed && isYetToJoin(item, userId) && '(Not joined yet)';

  const open = (tab?: 0) => {
    openGame(item, userId, { prev_page: 'lumo', tab });
    reportGameOpen(item, 'Your Games');
  };

  return (
    <LinearGradient colors={['#1B1D20', '#121315']} style={[styles.card, { width }]}>
      <View onPress={() => open()} p={14} pb={deed ? 12 : 14} testID={`your game ${name}`}>
        {type === 'upcoming_waitlist' && <Text style={styles.waiting}>⏳ On waitlist</Text>}
        <View row ai="center" style={styles.row}>
          {isWaiting ? (
            <Picture name="waitlist_game" width={42} height={42} />
          ) : (
            <CircularImage
              url={image || item.venue.venue.venue_display_picture}
              size={42}
              defaultImage="GameIcon"
            />
          )}
          <View f={1}>
            <View row ai="center" pr={deed && 30} style={{ gap: 8 }}>
              <Text numberOfLines={1} f={1} style={styles.name}>
                {name}
              </Text>
              {mark && <Text style={styles.muted}>{mark}</Text>}
              {!deed && !mark && (
                <View row ai="center" style={{ gap: 6 }}>
                  <Picture name="People" width={16} />
                  <Text says={`${takenSpots(item)} of ${limit} players`} style={styles.muted}>
                    {`${takenSpots(item)}/${limit}`}
                  </Text>
                </View>
              )}
            </View>
            {deed ? <Amount item={item} /> : <When item={item} />}
          </View>
        </View>
      </View>
      {deed && (
        <>
          <View
            onPress={() => setPutAside(item)}
            hitSlop={10}
            testID={`Not now: ${name}`}
            aria-label={`Not now, ${name}`}
            style={styles.close}
          >
            <Picture name="close" width={22} tint={Colors.WHITE_WHITE_3} />
          </View>
          <Button
            text={deed.label}
            gc={deed.colors}
            w="auto"
            h={40}
            style={styles.deed}
            showArrow
            testID={`${deed.label}: ${name}`}
            aria-label={`${deed.label}, ${name}`}
            onPress={() => (type === 'pickMVP' ? push('PickMvp', { gameId: item._id }) : open(0))}
          />
        </>
      )}
    </LinearGradient>
  );
};

const When = ({ item: { booking_date, start_time, end_time } }: { item: ListedGame }) => {
  const day = useAsOfNow((now) => {
    const isNear = Math.abs(daysFromToday(booking_date, now)) <= 1;
    return isNear ? getDates(booking_date, now) : india(booking_date).format('MMM Do');
  });
  const hours = [start_time, end_time].map((time) => india(time).format('h:mm a')).join(' - ');
  return (
    <Text numberOfLines={1} style={styles.muted}>
      {`${day} • ${hours}`}
    </Text>
  );
};

/** What the next step is about in rupees, as far as the record tells. */
const Amount = ({ item }: { item: ListedGame }) => {
  if (item.type === 'pay')
    return (
      <Line chip="Your share">{item.user_payment ? <Rupees text={`${item.user_payment}`} /> : null}</Line>
    );
  if (item.type === 'split')
    return (
      <Line chip={`For ${takenSpots(item)} players`}>
        {item.cost_per_head ? (
          <>
            <Rupees text={`${pricePerHead(item)}/`} />
            <Picture name="Person" width={13} />
          </>
        ) : null}
      </Line>
    );
  return <When item={item} />;
};

const Line = ({ chip, children }: { chip: string; children: ReactNode }) => (
  <View row ai="center" style={{ gap: 6 }}>
    <Text style={styles.chip}>{chip}</Text>
    {children}
  </View>
);

const Rupees = ({ text }: { text: string }) => (
  <View row ai="center" style={{ gap: 2 }}>
    <Picture name="rupee_white_2" width={12} />
    <Text says={`₹${text}`} style={styles.text}>
      {text}
    </Text>
  </View>
);

export const upcomingCardHeight = ({ type }: ListedGame): number =>
  76 + (type === 'upcoming_waitlist' ? 26 : 0) + (deeds[type] ? 52 : 0);

const styles = StyleSheet.create({
  card: { borderWidth: 1, borderColor: Colors.CARD_BORDER, borderRadius: 14 },
  row: { height: 46, gap: 12 },
  close: { position: 'absolute', top: 15, right: 12 },
  deed: { marginHorizontal: 14, marginBottom: 14 },
  waiting: {
    height: 26,
    fontFamily: 'Nexa-TextBold',
    fontSize: 14,
    lineHeight: 18,
    color: Colors.COMPLEMENTARY_COLORS_YELLOW,
  },
  name: { fontFamily: 'Nexa-Bold', fontSize: 16, lineHeight: 22, color: Colors.WHITE_WHITE_1 },
  muted: { fontFamily: 'Nexa-TextRegular', fontSize: 14, lineHeight: 20, color: Colors.WHITE_2_5 },
  text: { fontFamily: 'Nexa-TextRegular', fontSize: 15, lineHeight: 22, color: Colors.WHITE_2_5 },
  chip: {
    paddingHorizontal: 8,
    borderRadius: 6,
    fontFamily: 'Nexa-TextBold',
    fontSize: 13,
    lineHeight: 22,
    color: Colors.WHITE_WHITE_2,
    backgroundColor: '#2B2E33',
  },
});

import type { ReactNode } from 'react';
import type { SportKey } from '@/domain/records';
import { fetchCitySports } from '@/features/venues/actions/nearby';
import { SportCard } from '@/features/venues/widgets/SportCard';
import { back, push } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { Colors, Device, Text, Typo, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';

/** Begins a hosted game with its sport. */
const HostingScreen = () => {
  const dispatch = useAppDispatch();
  const inCity = useAppSelector(({ venueReducer }) => venueReducer.city_wise_sports);
  const latLong = useAppSelector(({ userReducer }) => userReducer.location);
  const favourites = useAppSelector(({ loginReducer }) => loginReducer.user.fav_sports) ?? [];
  const { failure, isLoading, load } = useLoad(
    () =>
      inCity.length > 0
        ? undefined
        : dispatch(fetchCitySports({ latLong, sport: favourites, limit: 5, from: 'home' })),
    [String(latLong)],
    // A move has emptied them.
    [inCity.length === 0],
  );
  const shown = sports.filter((sport) => inCity.includes(sport));

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading="Host" onPress={() => back()} />
      <View scroll cStyle={styles.page}>
        <Text
          role="heading"
          mh={16}
          mb={54}
          c={Colors.WHITE_WHITE_1}
          style={Typo.TITLE_1_NEXA_EXTRA_BOLD_21_1}
        >
          Which sport would you like to play?
        </Text>
        {failure !== '' && inCity.length === 0 && <LoadFailed message={failure} onRetry={load} />}
        {isLoading && shown.length === 0 && (
          <Staggered
            items={[1, 2, 3]}
            draw={(item) => <ShimmerBlock key={item} w={tile} h={tile} br={8} />}
          />
        )}
        <Staggered
          items={shown}
          draw={(sport) => (
            <SportCard
              key={sport}
              sport={sport}
              width={tile}
              testID={`host-${sport}`}
              onPress={() => push('SportWiseHosting', { sport, type: 'Home' })}
            />
          )}
        />
      </View>
    </View>
  );
};

export default HostingScreen;

interface StaggeredProps<Item> {
  items: Item[];
  draw: (item: Item) => ReactNode;
}

/** The first alone, the next two side by side, and the rest now left, now right. */
const Staggered = <Item,>({ items: [first, second, third, ...rest], draw }: StaggeredProps<Item>) => (
  <>
    {first !== undefined && <View ml={centred(0.1, 0.55)}>{draw(first)}</View>}
    {second !== undefined && (
      <View row jc="space-evenly" mt={12}>
        <View mt={72}>{draw(second)}</View>
        <View w={tile}>{third !== undefined && draw(third)}</View>
      </View>
    )}
    {rest.map((item, at) => (
      <View key={at} mt={12} ml={at % 2 ? Device.width * 0.1 : centred(0.2, 1)}>
        {draw(item)}
      </View>
    ))}
  </>
);

const sports: SportKey[] = [
  'football',
  'badminton',
  'basketball',
  'cricket',
  'pickleball',
  'swimming',
  'tennis',
  'squash',
  'padel',
];

const tile = 149;

/** Where a tile begins in the middle of a part of the width. */
const centred = (from: number, to: number) => (Device.width * (from + to) - tile) / 2;

const styles = { page: { paddingTop: 24, paddingBottom: 150 } };

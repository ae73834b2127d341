import { StyleSheet } from 'react-native';
import type { SportKey } from '@/domain/records';
import { capitalizeFirstLetter } from '@/domain/text';
import { push } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { Button } from '@/ui/Button';
import { Colors, Text, View } from '@/ui/UiKit';
import { accountLabel } from './AccountField';

/** What the player likes to play, and the way to change it. */
export const FavouriteSports = () => {
  const sports = useAppSelector(({ loginReducer }) => loginReducer.user.fav_sports) ?? [];
  return (
    <View>
      <Text role="heading" style={accountLabel}>
        PREFERRED SPORTS
      </Text>
      <View row ai="center" style={styles.sports}>
        {sports.map((sport) => (
          <SportView key={sport} sport={sport} />
        ))}
        <Button
          actionActive
          text={sports.length > 0 ? 'Edit' : 'Select'}
          tc={Colors.BLUE_BLUE_1}
          testID="preferred-sports"
          aria-label={`${sports.length > 0 ? 'Edit' : 'Select'} preferred sports`}
          onPress={() => push('PreferredSports')}
        />
      </View>
    </View>
  );
};

const SportView = ({ sport }: { sport: SportKey }) => (
  <View center h={35} ph={14} br={17.5} bw={1} bc={Colors.BUTTON_BUTTON_GREY}>
    <Text fs={15} lh={20} c={Colors.WHITE_WHITE_2}>
      {capitalizeFirstLetter(sport)}
    </Text>
  </View>
);

const styles = StyleSheet.create({ sports: { flexWrap: 'wrap', gap: 10 } });

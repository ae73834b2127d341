import { StyleSheet } from 'react-native';
import { capitalizeFirstLetter } from '@/domain/text';
import { push } from '@/platform/navigation';
import { useAppSelector } from '@/store/hooks';
import { Button } from '@/ui/Button';
import { Colors } from '@/ui/theme';
import { Text, View } from '@/ui/UiKit';
import { accountLabel } from './AccountField';

/** What the player likes to play, and the way to change it. */
export const FavouriteSports = () => {
  const sports = useAppSelector(({ loginReducer }) => loginReducer.user.fav_sports) ?? [];
  return (
    <View>
      <Text style={accountLabel}>PREFERRED SPORTS</Text>
      <View row ai="center" style={styles.sports}>
        {sports.map((sport) => (
          <Text key={sport} style={styles.sport}>
            {capitalizeFirstLetter(sport)}
          </Text>
        ))}
        <Button
          text={sports.length > 0 ? 'Edit' : 'Select'}
          testID="preferred-sports"
          onPress={() => push('PreferredSports')}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  sports: { flexWrap: 'wrap', gap: 10 },
  sport: {
    paddingHorizontal: 14,
    borderRadius: 17,
    overflow: 'hidden',
    fontSize: 15,
    lineHeight: 34,
    color: Colors.WHITE_WHITE_2,
    backgroundColor: '#202226',
  },
});

import type { DateTimeFilter } from '@/domain/records';
import { indianClock } from '@/domain/time';
import { Button } from '@/ui/Button';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface TimeFilterCardProps {
  filter: DateTimeFilter;
  onEdit: () => void;
  onClear: () => void;
}

/** The day and time at which the venues below are free. */
export const TimeFilterCard = ({ filter, onEdit, onClear }: TimeFilterCardProps) => (
  <View jc="space-between" style={styles.card}>
    <View row ai="center" style={{ gap: 10 }}>
      <Text c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
        {indianClock(filter.booking_date).format('ddd, MMM Do')}
      </Text>
      <View w={4} h={4} br={2} bg={Colors.WHITE_WHITE_3} />
      <Text c={Colors.WHITE_WHITE_1} style={Typo.BODY_NEXA_TEXT_REGULAR_16}>
        {filter.timeSelected.toLowerCase()}
      </Text>
    </View>
    <View row style={{ gap: 12 }}>
      <Button text="Edit" actionActive onPress={onEdit} />
      <Button text="Clear filter" actionActive w={120} onPress={onClear} />
    </View>
  </View>
);

const height = 112;

/** With the space below it. */
export const timeFilterHeight = height + 28;

const styles = {
  card: {
    height,
    marginHorizontal: 16,
    padding: 16,
    borderRadius: 16,
    backgroundColor: Colors.BLACK_CARD_BLACK,
  },
};

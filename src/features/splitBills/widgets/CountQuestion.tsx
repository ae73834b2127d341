import { PlayerCountPicker } from '@/features/booking/widgets/PlayerCountPicker';
import { moneyText } from '@/ui/moneyText';
import { Text, View } from '@/ui/UiKit';

interface CountQuestionProps {
  players: number;
  onChange: (players: number) => void;
  /** What each of them pays; nothing while that is being worked out, null when nobody knows it. */
  share?: number | null;
  /** Nobody whom the game knows can be left out. */
  least: number;
  onTooFew: () => void;
}

/** Asks the host how many share the bill. */
export const CountQuestion = ({ players, onChange, share, least, onTooFew }: CountQuestionProps) => (
  <View style={{ gap: 12 }}>
    <Text role="heading" ta="center" style={moneyText.heading}>
      {'How many players will be splitting the\u00A0bill?'}
    </Text>
    <PlayerCountPicker
      players={players}
      setLimit={onChange}
      share={share}
      least={least}
      onTooFew={onTooFew}
      color="#41474D"
    />
  </View>
);

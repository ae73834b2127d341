import { fillPercentage } from '@/domain/spots';
import { Colors, Text, View } from '@/ui/UiKit';

interface FillMeterProps {
  joined: number;
  limit: number;
}

/** How full a game is: five dots and the count. */
export const FillMeter = ({ joined, limit }: FillMeterProps) => {
  const isFull = joined === limit;
  const lit = isFull ? 5 : fillPercentage(joined, limit);
  return (
    <View row ai="center" style={{ gap: 4 }}>
      {[1, 2, 3, 4, 5].map((dot) => (
        <View key={dot} w={7} h={7} br={4} bg={dot > lit ? '#3A3E45' : isFull ? '#ED4A6B' : '#4587F7'} />
      ))}
      <Text
        says={`${joined} of ${limit} players`}
        ff="Nexa-TextBold"
        fs={14}
        lh={20}
        ml={4}
        c={Colors.WHITE_WHITE_2}
      >
        {`${joined}/${limit}`}
      </Text>
    </View>
  );
};

import { Picture } from '@/ui/Picture';
import { View } from '@/ui/UiKit';

interface StarRowProps {
  /** 0 for none yet. */
  rating: number;
  onRate: (rating: number) => void;
}

export const StarRow = ({ rating, onRate }: StarRowProps) => (
  <View row jc="center">
    {[1, 2, 3, 4, 5].map((star) => (
      <View
        key={star}
        ph={6}
        pv={4}
        onPress={() => onRate(star)}
        testID={star === 1 ? '1 star' : `${star} stars`}
        aria-pressed={star <= rating}
      >
        <Picture name={star <= rating ? 'star-yellow-big' : 'star-white-blank'} width={44} />
      </View>
    ))}
  </View>
);

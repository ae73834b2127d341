import { Picture } from './Picture';
import { View } from './View';

interface StarRowProps {
  /** 0 for none yet. */
  rating: number;
  onRate: (rating: number) => void;
  /** Of a star. */
  size?: number;
  /** Whom they are for, where a screen has several rows. */
  of?: string;
}

export const StarRow = ({ rating, onRate, size = 44, of }: StarRowProps) => (
  <View row jc="center">
    {[1, 2, 3, 4, 5].map((star) => {
      const name = `${star === 1 ? '1 star' : `${star} stars`}${of ? ` for ${of}` : ''}`;
      return (
        <View
          key={star}
          ph={Math.round(size / 7)}
          pv={4}
          onPress={() => onRate(star)}
          testID={name}
          aria-label={name}
          aria-pressed={star === rating}
        >
          <Picture name={star <= rating ? 'star-yellow-big' : 'star-white-blank'} width={size} />
        </View>
      );
    })}
  </View>
);

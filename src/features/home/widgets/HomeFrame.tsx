import type { ReactNode } from 'react';
import type { usePlace } from '@/features/places/usePlace';
import { LocationHeader } from '@/features/places/widgets/LocationHeader';
import { OutOfBounds } from '@/features/places/widgets/OutOfBounds';
import { useAppSelector } from '@/store/hooks';
import { LoadFailed } from '@/ui/LoadFailed';
import { Colors, View } from '@/ui/UiKit';
import { LnadingShimmer } from './LnadingShimmer';

interface HomeFrameProps {
  place: ReturnType<typeof usePlace>;
  /** Shown once the player's place is known and served. */
  children: ReactNode;
  isEarlierHome?: boolean;
}

export const HomeFrame = ({
  place: { isKnown, failure, retry },
  children,
  isEarlierHome,
}: HomeFrameProps) => {
  const isOutside = useAppSelector(({ gameReducer }) => gameReducer.out_of_bounds);

  const content = () => {
    if (failure) return <LoadFailed message={failure} onRetry={retry} />;
    if (!isKnown) return <LnadingShimmer />;
    return isOutside ? <OutOfBounds from="Home" /> : children;
  };

  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <LocationHeader from="Home" isEarlierHome={isEarlierHome} />
      {content()}
    </View>
  );
};

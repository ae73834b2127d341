import { SlideInDown } from 'react-native-reanimated';
import type { SportKey } from '@/domain/records';
import { AnimatedView } from '@/ui/AnimatedView';
import { GradientButton } from '@/ui/GradientButton';

interface VenueBookButtonProps {
  onPress: () => void;
  isLoading?: boolean;
  sport?: SportKey;
  testID?: string;
}

/** Stays at the bottom of the screen while the page scrolls out under it. */
export const VenueBookButton = ({ onPress, isLoading, sport, testID }: VenueBookButtonProps) => (
  <AnimatedView
    entering={SlideInDown.delay(100).duration(400)}
    pointerEvents="box-none"
    style={{ position: 'absolute', bottom: 0, left: 0, right: 0, height: bookBarHeight }}
  >
    <GradientButton
      button_text={sport === 'swimming' ? 'Book a session' : 'Book a game'}
      onPress={onPress}
      isActive
      loader={isLoading}
      testID={testID}
    />
  </AnimatedView>
);

export const bookBarHeight = 138;

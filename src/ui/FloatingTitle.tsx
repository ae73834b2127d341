import type { Animated } from 'react-native';
import { back } from '@/platform/navigation';
import { FloatingBar } from './FloatingBar';
import { HeaderComponent } from './HeaderComponent';

interface FloatingTitleProps {
  title: string;
  scrolled: Animated.Value;
  /** Where it is there. */
  until: number;
}

/** The usual header takes the place of a page's picture once that has scrolled away. */
export const FloatingTitle = ({ title, scrolled, until }: FloatingTitleProps) => (
  <FloatingBar scrolled={scrolled} from={0} until={until}>
    <HeaderComponent heading={title} onPress={() => back()} />
  </FloatingBar>
);

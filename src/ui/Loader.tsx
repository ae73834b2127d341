import { lazy, Suspense } from 'react';
import { ActivityIndicator, type ColorValue, type StyleProp, type ViewStyle } from 'react-native';
import type { LoaderArcProps } from './LoaderArc';
import { Colors } from './theme';
import { View, type ViewProps } from './View';

interface LoaderProps extends ViewProps {
  /** The arc's size and place. */
  loaderStyle?: StyleProp<ViewStyle>;
  color?: ColorValue;
}

/** The kit's spinner, in a box that takes all properties of `View`. */
export const Loader = ({ loaderStyle, color = Colors.BLUE_BLUE_1, ...box }: LoaderProps) => (
  <View role="progressbar" aria-label="Loading" {...box}>
    <Suspense fallback={<View h={32} w={32} style={loaderStyle} />}>
      <LoaderArc color={color} style={loaderStyle} />
    </Suspense>
  </View>
);

const PlainSpinner = ({ color }: LoaderArcProps) => <ActivityIndicator color={color} />;

// Needs the motion library; where that cannot be fetched, the platform's own spinner serves.
const LoaderArc = lazy(() => import('./LoaderArc').catch(() => ({ default: PlainSpinner })));

import { View } from 'react-native';
import type { LoaderArcProps } from './Loader';

/** The browser runs it without the motion library, so that it turns at once. */
export const LoaderArc = ({ color, style }: LoaderArcProps) => (
  <View style={[{ width: 32, height: 32 }, style]}>
    <svg width="100%" height="100%" viewBox="0 0 32 32" aria-hidden>
      <circle
        cx={16}
        cy={16}
        r={13}
        fill="none"
        stroke={String(color)}
        strokeWidth={4}
        strokeLinecap="round"
        pathLength={100}
      >
        <animate
          attributeName="stroke-dasharray"
          values="25 100; 39.6 100; 20 100; 25 100"
          keyTimes="0; 0.3; 0.467; 1"
          dur="1s"
          repeatCount="indefinite"
        />
        <animateTransform
          attributeName="transform"
          type="rotate"
          values="-45 16 16; 315 16 16"
          calcMode="spline"
          keySplines="0.658 0 0.266 1"
          dur="1s"
          repeatCount="indefinite"
        />
      </circle>
    </svg>
  </View>
);

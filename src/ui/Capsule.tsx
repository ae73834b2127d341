import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import type { ColorValue } from 'react-native';
import type { Gradient } from './gradient';
import { scaled } from './scaled';

export interface CapsuleProps {
  children?: ReactNode;
  horizontalPadding?: number;
  verticalPadding?: number;
  colors?: Gradient;
  borderColor?: ColorValue;
}

/** Round ends around whatever it holds. */
export const Capsule = ({
  children,
  horizontalPadding = 12,
  verticalPadding = 5,
  colors = ['#272A2E', '#272A2E'],
  borderColor = 'transparent',
}: CapsuleProps) => (
  <LinearGradient
    colors={colors}
    style={{
      borderRadius: scaled(30),
      borderWidth: scaled(1),
      borderColor,
      marginHorizontal: scaled(2),
      paddingHorizontal: scaled(horizontalPadding),
      paddingVertical: scaled(verticalPadding),
    }}
  >
    {children}
  </LinearGradient>
);

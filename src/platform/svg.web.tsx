import type { ComponentProps } from 'react';
import type * as Phone from 'react-native-svg';
// @ts-expect-error The package has no types.
import { unstable_createElement } from 'react-native-web';

/**
 * The browser draws vectors itself; the phone's library would only wrap each of their parts. A screen reader would
 * call each one a picture without a name.
 */
const Svg = ({ style, ...props }: ComponentProps<typeof Phone.Svg>) =>
  unstable_createElement('svg', { 'aria-hidden': true, ...props, style: [{ flexShrink: 0 }, style] });

const element = <Name extends keyof typeof Phone>(name: string) => name as unknown as (typeof Phone)[Name];

export const Path = element<'Path'>('path');
export const Circle = element<'Circle'>('circle');
export const LinearGradient = element<'LinearGradient'>('linearGradient');
export const RadialGradient = element<'RadialGradient'>('radialGradient');
export const Stop = element<'Stop'>('stop');

export default Svg;

import { type ComponentProps, Fragment, useEffect, useId, useSyncExternalStore } from 'react';
import { Platform, View } from 'react-native';
import Svg, { LinearGradient, Path, RadialGradient, Stop } from 'react-native-svg';
import { coreDrawings } from './pictures/core';
import { type Drawing, type Drawings, type Gradient, type Shape, white } from './pictures/drawing';

interface PictureProps {
  /** The picture's name in `pictures/`: "football_white2", "back-button-new" … */
  name: string;
  /** The drawing's own size, where it is not given. */
  width?: number;
  height?: number;
  /** Lays one colour over the whole drawing, in place of its own colours. */
  tint?: string;
  /** What it tells that no words beside it do. */
  label?: string;
  style?: ComponentProps<typeof Svg>['style'];
}

/** Draws one of the app's own pictures. No name draws nothing; so does an unknown one, which says so in development. */
export const Picture = ({ name, width, height, tint, label, style }: PictureProps) => {
  const drawing = useSyncExternalStore(listen, () => drawings[name]);
  const id = useId();

  useEffect(() => {
    if (name && !drawing) loadRest(name);
  }, [drawing, name]);

  const { shapes = [], tint: ownTint = white, box = 24, corner = [0, 0] } = drawing ?? {};
  const [boxWidth, boxHeight] = typeof box === 'number' ? [box, box] : box;

  const picture = (
    <Svg
      width={width ?? (height === undefined ? boxWidth : (height * boxWidth) / boxHeight)}
      height={height ?? (width === undefined ? boxHeight : (width * boxHeight) / boxWidth)}
      viewBox={`${corner.join(' ')} ${boxWidth} ${boxHeight}`}
      style={style}
    >
      {listOf(shapes).map((shape, index) => {
        const paint = tint ?? shape.paint ?? ownTint;
        const ink = typeof paint === 'string' ? paint : `url(#${id}${index})`;
        return (
          <Fragment key={index}>
            {typeof paint !== 'string' && <Blend id={`${id}${index}`} {...paint} />}
            <Path
              d={shape.d}
              transform={shape.at && place(shape.at)}
              opacity={shape.opacity}
              fill={shape.line ? 'none' : ink}
              stroke={shape.line ? ink : 'none'}
              strokeWidth={shape.line}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </Fragment>
        );
      })}
    </Svg>
  );
  if (!label) return picture;
  return (
    // An iPhone's screen reader passes by what isn't said to be a stop. Android's would stop there inside a button, too,
    // but there a box that only has a label isn't built unless it may not collapse.
    <View collapsable={false} accessible={Platform.OS === 'ios'} role="img" aria-label={label}>
      {picture}
    </View>
  );
};

const listOf = (shapes: Drawing['shapes']): Shape[] => {
  if (typeof shapes === 'function') return shapes();
  return typeof shapes === 'string' ? [{ d: shapes }] : shapes;
};

const Blend = ({ id, from: [x, y], to, colors }: Gradient & { id: string }) => {
  const stops = colors.map((color, index) => (
    <Stop
      key={index}
      offset={index / (colors.length - 1)}
      // The phone's drawing ignores the opacity that a colour brings along.
      stopColor={color.slice(0, 7)}
      stopOpacity={color.length > 7 ? Number.parseInt(color.slice(7), 16) / 255 : 1}
    />
  ));
  const shared = { id, gradientUnits: 'userSpaceOnUse' } as const;
  return typeof to === 'number' ? (
    <RadialGradient {...shared} cx={x} cy={y} r={to}>
      {stops}
    </RadialGradient>
  ) : (
    <LinearGradient {...shared} x1={x} y1={y} x2={to[0]} y2={to[1]}>
      {stops}
    </LinearGradient>
  );
};

const place = (at: NonNullable<Shape['at']>) => {
  if (typeof at === 'string') return at;
  const [x, y, scale = 1, degrees = 0] = at;
  return `translate(${x} ${y}) scale(${scale}) rotate(${degrees})`;
};

let drawings: Drawings = coreDrawings;
let rest: Promise<void> | undefined;
const listeners = new Set<() => void>();

const listen = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

const loadRest = async (name: string) => {
  rest ??= import('./pictures/rest').then(({ restDrawings }) => {
    drawings = { ...restDrawings, ...coreDrawings };
    for (const listener of listeners) listener();
  });
  try {
    await rest;
    if (__DEV__ && !drawings[name]) console.warn(`No picture is called "${name}"`);
  } catch {
    // Offline in the browser: the next picture asks again.
    rest = undefined;
  }
};

import { useEffect, useId, useSyncExternalStore } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { coreDrawings } from './pictures/core';
import { type Drawings, type Shape, white } from './pictures/drawing';

type PictureProps = {
  /** The picture's name in `pictures/`: "football_white2", "back-button-new" … */
  name: string;
  width?: number;
  /** The width, where it is not given: most drawings are square. */
  height?: number;
  /** Lays one colour over the whole drawing, in place of its own colours. */
  tint?: string;
  style?: StyleProp<ViewStyle>;
};

/** Draws one of the app's own pictures. An unknown name draws nothing, and says so in development. */
export const Picture = ({ name, width, height, tint, style }: PictureProps) => {
  const drawing = useSyncExternalStore(listen, () => drawings[name]);
  const id = useId();

  useEffect(() => {
    if (!drawing) void loadRest(name);
  }, [drawing, name]);

  const box = drawing?.box ?? 24;
  const [boxWidth, boxHeight] = typeof box === 'number' ? [box, box] : box;
  const shapes: Shape[] =
    typeof drawing?.shapes === 'string' ? [{ d: drawing.shapes }] : (drawing?.shapes ?? []);
  const colour = tint ?? drawing?.tint ?? white;

  return (
    <Svg
      width={width ?? boxWidth}
      height={height ?? width ?? boxHeight}
      viewBox={`0 0 ${boxWidth} ${boxHeight}`}
      style={style}
    >
      {shapes.map(({ d, line, paint = colour, opacity }, index) => {
        const own = tint ?? paint;
        const gradient = typeof own === 'string' ? undefined : own;
        const ink = typeof own === 'string' ? own : `url(#${id}${index})`;
        return [
          gradient && (
            <Defs key={`paint${index}`}>
              <LinearGradient
                id={`${id}${index}`}
                gradientUnits="userSpaceOnUse"
                x1={gradient.from[0]}
                y1={gradient.from[1]}
                x2={gradient.to[0]}
                y2={gradient.to[1]}
              >
                <Stop offset={0} stopColor={gradient.colors[0]} />
                <Stop offset={1} stopColor={gradient.colors[1]} />
              </LinearGradient>
            </Defs>
          ),
          <Path
            key={index}
            d={d}
            opacity={opacity}
            fill={line ? 'none' : ink}
            stroke={line ? ink : undefined}
            strokeWidth={line}
            strokeLinecap="round"
            strokeLinejoin="round"
          />,
        ];
      })}
    </Svg>
  );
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
  } catch {
    // Offline in the browser: the next picture that is drawn asks again.
    rest = undefined;
    return;
  }
  if (__DEV__ && name && !drawings[name]) console.warn(`No picture is called "${name}"`);
};

import type { TextStyle, ViewStyle } from 'react-native';

/** Short properties of the kit's boxes and texts, and the style that each one sets. */
export const spacing = {
  f: 'flex',
  m: 'margin',
  mh: 'marginHorizontal',
  mv: 'marginVertical',
  ml: 'marginLeft',
  mr: 'marginRight',
  mt: 'marginTop',
  mb: 'marginBottom',
  p: 'padding',
  ph: 'paddingHorizontal',
  pv: 'paddingVertical',
  pl: 'paddingLeft',
  pr: 'paddingRight',
  pt: 'paddingTop',
  pb: 'paddingBottom',
} as const;

type Table = Record<string, keyof TextStyle>;
type Nothing = false | null | undefined | 0 | '';

/** The properties of a table, each typed as the style that it sets. */
export type ShortStyles<Names extends Table> = {
  [Name in keyof Names]?: (ViewStyle & TextStyle)[Names[Name]] | Nothing;
};

/** Parts short properties from all others. One with a false value sets nothing. */
export const takeShortStyles = <Props extends object, Names extends Table>(props: Props, names: Names) => {
  const style: Record<string, unknown> = {};
  const rest: Record<string, unknown> = {};
  for (const [name, value] of Object.entries(props)) {
    if (!(name in names)) rest[name] = value;
    else if (value) style[names[name]] = value;
  }
  return { style: style as ViewStyle & TextStyle, rest: rest as Omit<Props, keyof Names> };
};

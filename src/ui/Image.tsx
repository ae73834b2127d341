import { Image as CachedImage } from 'expo-image';
import type { ImageStyle, StyleProp } from 'react-native';
import { settings } from '@/domain/settings';

interface ImageProps {
  /** A picture among the app's assets; wins over `uri`. */
  path?: number | string;
  /** Address of a remote picture. Null or empty shows nothing; without any, a placeholder shows. */
  uri?: string | null;
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'contain' | 'cover';
  /** Tints the picture's opaque parts. */
  tc?: string;
  blurRadius?: number;
  /** Hears the picture's width by its height. */
  onload?: (shape: number) => void;
  testID?: string;
  accessibilityLabel?: string;
}

/** A picture that stays on the phone once it was fetched. */
export const Image = ({
  path,
  uri = placeholder,
  resizeMode = 'contain',
  tc,
  onload,
  ...rest
}: ImageProps) => (
  <CachedImage
    {...rest}
    source={path ?? (uri || null)}
    contentFit={resizeMode}
    tintColor={tc}
    onLoad={({ source: { width, height } }) => width && height && onload?.(width / height)}
  />
);

/** Stands for a picture without an address: black, with the words "NoImage". */
const placeholder = `${settings.placeholderImageOrigin}/pictures/placeholder.svg`;

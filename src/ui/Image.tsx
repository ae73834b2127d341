import { Image as CachedImage, type ImageStyle } from 'expo-image';
import type { StyleProp } from 'react-native';
import { settings } from '@/domain/settings';

export interface ImageProps {
  /** A picture among the app's assets; wins over `uri`. */
  path?: number | string;
  /** Address of a remote picture. Null or empty shows nothing; without any, a placeholder shows. */
  uri?: string | null;
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'contain' | 'cover' | 'fill' | 'none';
  /** Tints the picture's opaque parts. */
  tc?: string;
  onload?: () => void;
  testID?: string;
  accessibilityLabel?: string;
}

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
    onLoad={onload}
  />
);

const placeholder = `${settings.placeholderImageOrigin}/pictures/200x200?text=NoImage`;

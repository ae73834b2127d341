import { Image as CachedImage } from 'expo-image';
import { type ImageProps, placeholder } from './imageProps';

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
    onLoad={onload}
  />
);

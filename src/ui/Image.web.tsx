import { Image as NativeImage } from 'react-native';
import { type ImageProps, placeholder } from './imageProps';

/** The browser keeps what it fetched, so the phone's heavier component would only slow the first screen down. */
export const Image = ({
  path,
  uri = placeholder,
  resizeMode = 'contain',
  tc,
  onload,
  ...rest
}: ImageProps) => (
  <NativeImage
    {...rest}
    source={typeof path === 'number' ? path : { uri: path ?? (uri || undefined) }}
    resizeMode={resizeMode}
    tintColor={tc}
    onLoad={onload}
  />
);

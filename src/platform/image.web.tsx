import type { ImageLoadEventData, ImageProps } from 'expo-image';
import type { CSSProperties, SyntheticEvent } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

/** The browser keeps what it has fetched, and lets pictures far from the screen wait. */
export const Image = ({
  source,
  contentFit,
  tintColor,
  blurRadius,
  onLoad,
  style,
  testID,
  accessibilityLabel,
}: ImageProps) => (
  <View testID={testID} style={[{ overflow: 'hidden' }, style as StyleProp<ViewStyle>]}>
    <img
      src={typeof source === 'string' ? source : nothing}
      alt={accessibilityLabel ?? ''}
      loading="lazy"
      draggable={false}
      onLoad={({ currentTarget: { naturalWidth: width, naturalHeight: height } }) =>
        onLoad?.({ source: { width, height } } as ImageLoadEventData)
      }
      onError={hideFailed}
      style={{
        ...whole,
        objectFit: contentFit,
        filter: blurRadius ? `blur(${blurRadius}px)` : undefined,
        ...(tintColor && tinted(String(source), String(tintColor))),
      }}
    />
  </View>
);

const whole: CSSProperties = { position: 'absolute', width: '100%', height: '100%' };
const nothing = 'data:image/gif;base64,R0lGODlhAQABAAAAACwAAAAAAQABAAA=';

/** What lies below, such as a silhouette, shows then in place of the browser's sign for a broken picture. */
const hideFailed = ({ currentTarget }: SyntheticEvent<HTMLImageElement>) => {
  currentTarget.src = nothing;
};

/** Only the ground is seen, in the picture's shape. */
const tinted = (source: string, color: string): CSSProperties => ({
  objectPosition: '-9999px',
  backgroundColor: color,
  mask: `url("${source}") center / contain no-repeat`,
});

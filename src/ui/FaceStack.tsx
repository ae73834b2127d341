import type { ColorValue } from 'react-native';
import { CircularImage } from './CircularImage';
import { View } from './View';

interface FaceStackProps {
  /** Addresses of the pictures; "" for none. */
  pictures: string[];
  size: number;
  /** How much of the next one each of them covers. */
  overlap: number;
  /** The ground, which keeps them apart. */
  ground: ColorValue;
  /** Of the ground, around each of several. */
  ring: number;
  /** Stands in where there is no picture: one for all, or one for each. */
  defaultImage?: string | string[];
  /** Each covers the one before it, not the one after it. */
  lastOnTop?: boolean;
  /** How many are drawn. */
  most?: number;
}

/** The first few pictures of a group, one over the other. */
export const FaceStack = ({
  pictures,
  size,
  overlap,
  ground,
  ring,
  defaultImage = 'empty_user_profile',
  lastOnTop = false,
  most = 3,
}: FaceStackProps) => (
  <View row style={{ zIndex: 0 }}>
    {pictures.slice(0, most).map((url, at) => (
      <View
        key={at}
        br={size}
        bg={ground}
        style={[
          { zIndex: lastOnTop ? at : most - at },
          pictures.length > 1 && { padding: ring, margin: -ring, marginLeft: at ? -overlap - ring : -ring },
        ]}
      >
        <CircularImage
          url={url}
          size={size}
          defaultImage={typeof defaultImage === 'string' ? defaultImage : defaultImage[at]}
        />
      </View>
    ))}
  </View>
);

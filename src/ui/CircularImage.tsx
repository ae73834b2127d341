import { StyleSheet } from 'react-native';
import { useWasReadable } from './flight';
import { Image } from './Image';
import { Picture } from './Picture';
import { Colors } from './theme';
import { View } from './View';

interface CircularImageProps {
  /** Address of the photo. */
  url?: string;
  size: number;
  /** Name of the picture that stands in while there is no photo. */
  defaultImage?: string;
}

export const CircularImage = ({ url, size, defaultImage = 'empty_clubs' }: CircularImageProps) => {
  const wasReadable = useWasReadable();
  return (
    <View w={size} h={size} br={size / 2} style={styles.circle}>
      <Picture name={defaultImage} width={size} />
      {url && wasReadable ? <Image uri={url} resizeMode="cover" style={StyleSheet.absoluteFill} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  circle: { overflow: 'hidden', backgroundColor: Colors.DARK_GREY },
});

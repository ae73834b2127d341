import { Dimensions, Platform } from 'react-native';

/** The page keeps the app in a column of this width when the browser's window is wider. */
const widestColumn = 480;

/** The room that the app has, for sizes that are a part of it. */
export const Device = {
  get width() {
    const { width } = Dimensions.get('window');
    return Platform.OS === 'web' ? Math.min(width, widestColumn) : width;
  },
  get height() {
    return Dimensions.get('window').height;
  },
  isIOS: () => Platform.OS === 'ios',
};

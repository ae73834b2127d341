import { Dimensions, Platform, useWindowDimensions } from 'react-native';

/** The page keeps the app in a column of this width when the browser's window is wider. */
const widestColumn = 480;

const inColumn = (width: number) => (Platform.OS === 'web' ? Math.min(width, widestColumn) : width);

/** The room that the app has, for sizes that are a part of it. */
export const Device = {
  get width() {
    return inColumn(Dimensions.get('window').width);
  },
  get height() {
    return Dimensions.get('window').height;
  },
  isIOS: () => Platform.OS === 'ios',
};

/** `Device.width` for what has to follow when the phone is turned or the window gets another size. */
export const useDeviceWidth = () => inColumn(useWindowDimensions().width);

export { Device } from './Device';
export { Image } from './Image';
export { Text } from './Text';
export { Colors, colors, Typo, tabbarStyles } from './theme';
export { View } from './View';

export { Device } from './Device';
export { GradientView } from './GradientView';
export { Image } from './Image';
export { List } from './List';
export { Text } from './Text';
export { Colors, colors, Typo, tabbarStyles } from './theme';
export { View } from './View';

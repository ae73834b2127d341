import { Animated, type FlatList } from 'react-native';

// The animated list's own type forgets what its items are.
export const FadingList = Animated.FlatList as unknown as typeof FlatList;

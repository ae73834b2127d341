import type { Ref } from 'react';
import type { FlatList, FlatListProps } from 'react-native';
import { FadingList } from './FadingList';

/** A list whose rows stay where the player sees them while others come in before them. */
export const SteadyList = <Item,>(props: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) => (
  <FadingList {...props} maintainVisibleContentPosition={steady} />
);

// Whoever stands at the start is shown what is new there.
const steady = { minIndexForVisible: 0, autoscrollToTopThreshold: 40 };

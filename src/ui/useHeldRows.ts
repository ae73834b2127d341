import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

/** A phone holds the rows in place by itself. */
export const useHeldRows = (..._: unknown[]): RefObject<ScrollView | null> | undefined => undefined;

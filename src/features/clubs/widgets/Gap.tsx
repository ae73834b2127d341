import { View } from '@/ui/UiKit';

/** Between the rows of a list of players, and after the last. */
export const Gap = () => <View h={28} />;

import { BackOnPicture } from '@/ui/BackOnPicture';
import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';
import { dropPictureHeight } from './DropPicture';
import { GameShimmer } from './FeedShimmer';

/** Stands for a game drop while it loads for the first time. Nobody has to wait for it to leave. */
export const GameDropShimmer = () => (
  <View animate f={1} testID="drop-loading" style={{ overflow: 'hidden' }}>
    <ShimmerBlock h={dropPictureHeight()} br={0} />
    <View row ph={16} pv={24} style={{ gap: 10 }}>
      <ShimmerBlock w={98} h={38} br={19} />
      <ShimmerBlock w={98} h={38} br={19} />
    </View>
    <GameShimmer />
    <BackOnPicture />
  </View>
);

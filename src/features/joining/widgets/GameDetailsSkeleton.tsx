import { ShimmerBlock } from '@/ui/ShimmerBlock';
import { View } from '@/ui/UiKit';
import { gamePictureHeight } from './GameDetailsCard';

/** The outline of a game's public page while the game loads. */
export const GameDetailsSkeleton = () => (
  <View animate ph={16} pt={28} testID="game-loading">
    <ShimmerBlock h={gamePictureHeight} br={14} />
    <View row ai="center" jc="space-between" mt={24}>
      <ShimmerBlock w="60%" h={28} br={6} />
      <ShimmerBlock disc={40} />
    </View>
    {(['40%', '55%', '80%'] as const).map((width) => (
      <ShimmerBlock key={width} w={width} h={18} br={5} mt={18} />
    ))}
    <ShimmerBlock h={1} mt={32} mb={28} />
    <ShimmerBlock w="20%" h={20} br={5} mb={18} />
    <ShimmerBlock h={79} br={14} />
  </View>
);

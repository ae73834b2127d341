import { Divider } from './Divider';
import { ShimmerBlock } from './ShimmerBlock';
import { View } from './View';

/** Stands for a cart, a receipt or another bill while it is on its way. */
export const ShimmerReceipt = () => (
  <View animate ph={16} pt={32} style={{ gap: 28 }}>
    <ShimmerBlock h={124} br={16} />
    <Divider />
    <ShimmerBlock w={120} h={20} />
    {[1, 2, 3].map((line) => (
      <View key={line} row jc="space-between">
        <ShimmerBlock w={110} h={14} />
        <ShimmerBlock w={60} h={14} />
      </View>
    ))}
    <ShimmerBlock h={60} br={14} />
    <Divider />
    <ShimmerBlock w={150} h={20} />
    <View row style={{ gap: 12 }}>
      <ShimmerBlock f={1} h={84} br={14} />
      <ShimmerBlock f={1} h={84} br={14} />
    </View>
  </View>
);

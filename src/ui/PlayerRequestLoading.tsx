import { ShimmerBlock } from './ShimmerBlock';
import { View } from './View';

/** Stands where two players with their buttons are loading. */
export const PlayerRequestLoading = () =>
  [0, 1].map((row) => (
    <View row key={row} mb={40} style={{ gap: 14 }}>
      <ShimmerBlock disc={44} />
      <View f={1}>
        <ShimmerBlock w="44%" h={18} br={5} />
        <ShimmerBlock w="30%" h={16} br={5} mt={8} mb={20} />
        <View row style={{ gap: 8 }}>
          <ShimmerBlock w={120} h={40} br={20} />
          <ShimmerBlock w={120} h={40} br={20} />
        </View>
      </View>
    </View>
  ));

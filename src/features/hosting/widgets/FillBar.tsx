import type { Game } from '@/domain/records';
import { Picture } from '@/ui/Picture';
import { Colors, Text, Typo, View } from '@/ui/UiKit';

interface FillBarProps {
  game: Pick<Game, 'users' | 'limit'>;
  /** Guests, also those who aren't saved yet. */
  blocked: number;
}

/** How full a game is with its players, and how full its guests make it. */
export const FillBar = ({ game: { users, limit = 1 }, blocked }: FillBarProps) => {
  const part = (spots: number) => `${Math.round((10_000 * spots) / limit) / 100}%` as const;
  return (
    <View row ai="center" mh={16} style={{ gap: 12 }}>
      <Picture name="People" width={20} />
      <View row f={1} h={8} br={4} bg={Colors.DARK_GREY} style={{ overflow: 'hidden' }}>
        <View w={part(Math.min(users.length, limit))} bg={Colors.BLUE_BLUE_2} />
        <View
          w={part(Math.max(0, Math.min(blocked, limit - users.length)))}
          bg={Colors.COMPLEMENTARY_COLORS_YELLOW}
        />
      </View>
      <Text c={Colors.WHITE_WHITE_1} style={Typo.HEADLINEE_NEXA_BOLD_16}>
        {`${users.length + blocked}/${limit}`}
      </Text>
    </View>
  );
};

import type { AnyGame } from '@/domain/records';
import { Colors, Text, TextShowMore, Typo } from '@/ui/UiKit';

interface DescriptionViewProps {
  item: { game: Pick<AnyGame, 'host' | 'description'> };
  /** As the feed writes the host's handle. */
  lowerCase?: boolean;
}

/** What a host says about their game. Nothing, as long as they have not said anything. */
export const DescriptionView = ({ item: { game }, lowerCase }: DescriptionViewProps) => {
  const { host, description } = game;
  if (!description) return null;
  const handle = host[0]?.handle ?? '';
  return (
    <TextShowMore textStyle={style}>
      <Text style={[style, { fontFamily: 'Nexa-TextExtraBold' }]}>
        {lowerCase ? handle.toLowerCase() : handle}
      </Text>
      <Text style={style}>{` ${description}`}</Text>
    </TextShowMore>
  );
};

const style = { ...Typo.CAPTION_TEXT_REGULAR_14, color: Colors.WHITE_WHITE_2 };

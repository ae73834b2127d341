/*
 * Lays out a receipt: the heading, a shimmer while loading, then the summary of the booking, the
 * blocks and whatever the screen adds as children. Blocks that tell how the game ended are taken
 * out of their order and drawn last, below the children. A row that is pressed reports its key to
 * the state held here, and the modal shows the sheet found under that key.
 */
import { type ReactNode, useState } from 'react';
import type { Game } from '@/domain/records';
import { india } from '@/domain/time';
import type { SplitBill } from '@/features/splitBills/bill';
import { back } from '@/platform/navigation';
import { CartBookingSummary } from '@/ui/CartBookingSummary';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { ReceiptModal } from '@/ui/ReceiptModal';
import { ShimmerReceipt } from '@/ui/ShimmerReceipt';
import { Colors, View } from '@/ui/UiKit';
import type { Block, Explained } from '../blocks';
import type { Sheets } from '../sheets';
import { ReceiptBlock } from './ReceiptBlock';

/**
 * The game may be missing even when nothing is loading. Then neither summary nor blocks are drawn,
 * but the children still are, which leaves room for a message.
 */
interface ReceiptFrameProps {
  heading: string;
  isLoading: boolean;
  game?: Game;
  blocks: Block[];
  /** Of a split of the older kind. */
  bill?: SplitBill;
  /**
   * Looked up by the key of the pressed row; it need not hold every key.
   */
  sheets: Sheets;
  /** Below them, above how it ended. */
  children?: ReactNode;
}

/** The receipt of a game of either kind. */
export const ReceiptFrame = ({
  heading,
  isLoading,
  game,
  blocks,
  bill,
  sheets,
  children,
}: ReceiptFrameProps) => {
  // Keeps the key and not the sheet, so an open sheet follows its data when that changes.
  const [opened, setOpened] = useState<Explained>();
  // Undefined when nothing is open or the key has no sheet, and the modal stays closed in both
  // cases.
  const sheet = opened && sheets[opened];
  const isEnding = ({ kind }: Block) => kind === 'end';
  // Called once for the body and once for the endings, so the keys count within each group.
  const draw = (shown: Block[]) =>
    game &&
    shown.map((block, at) => (
      <ReceiptBlock key={at} block={block} game={game} bill={bill} explain={setOpened} />
    ));
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={heading} onPress={() => back()} />
      {isLoading ? (
        <ShimmerReceipt />
      ) : (
        <View animate scroll f={1} delay={150} cStyle={styles.page} testID="receipt">
          {game && (
            <View style={{ gap: 28 }}>
              <CartBookingSummary
                booking_data={game}
                format={game.type}
                venue={game.venue}
                timeSelected={[game.start_time, game.end_time]
                  .map((time) => india(time).format('h:mm a'))
                  .join(' - ')}
              />
              {draw(blocks.filter((block) => !isEnding(block)))}
            </View>
          )}
          {children}
          <View mt={28}>{draw(blocks.filter(isEnding))}</View>
        </View>
      )}
      <ReceiptModal
        title=""
        list={[]}
        {...sheet}
        show={sheet !== undefined}
        onClose={() => setOpened(undefined)}
      />
    </View>
  );
};

const styles = {
  page: { flexGrow: 1, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 100 },
} as const;

/*
 * Draws one block of a receipt, picking the component by the block's kind. Most blocks already
 * carry the props of their component and are spread into it. Rows of a bill are first given their
 * handlers: one opens an explanation through the callback of the frame, the other goes to the page
 * that follows a refund. The pay button hands over to the action of the game page.
 */
import { StyleSheet } from 'react-native';
import { inRupees } from '@/domain/money';
import type { Game } from '@/domain/records';
import { statusColor, statusIcons } from '@/domain/status';
import { takeAction } from '@/features/gamePage/pageLinks';
import type { SplitBill } from '@/features/splitBills/bill';
import { usualWords } from '@/features/splitBills/widgets/PaymentReceipt';
import { SplitBillCard } from '@/features/splitBills/widgets/SplitBillCard';
import { push } from '@/platform/navigation';
import { useAppDispatch } from '@/store/hooks';
import { Divider } from '@/ui/Divider';
import { purple } from '@/ui/moneyText';
import { GameStatus, ProTip } from '@/ui/NoteBox';
import { Picture } from '@/ui/Picture';
import { PrimaryButton } from '@/ui/PrimaryButton';
import { SheetCard } from '@/ui/SheetCard';
import { Colors, Text, View } from '@/ui/UiKit';
import type { Block, Explained, Row } from '../blocks';

interface ReceiptBlockProps {
  block: Block;
  game: Game;
  bill?: SplitBill;
  explain: (sheet: Explained) => void;
}

export const ReceiptBlock = ({ block, game, bill, explain }: ReceiptBlockProps) => {
  const dispatch = useAppDispatch();
  // Takes the two receipt fields out of the row, so that SheetCard gets only what it can draw. A
  // row without a sheet has no handler, and one without a refund to track has no link.
  const drawn = ({ sheet, track, ...row }: Row) => ({
    ...row,
    handleClick: sheet && (() => explain(sheet)),
    ...(track && {
      link: 'Track refund',
      // What the row tells about its refund travels along as parameters, so the next page knows
      // which of several refunds is meant.
      onLink: () => push('ReceiptRefund', { gameId: game._id, ...track }),
    }),
  });
  switch (block.kind) {
    case 'bill':
      return <SheetCard {...block} data={block.data.map(drawn)} />;
    case 'splitUp':
      // The blocks may ask for the split before its bill is at hand; then nothing is drawn in its
      // place.
      return bill ? <SplitBillCard bill={bill} words={{ ...usualWords, write: inRupees }} /> : null;
    case 'line':
      return <Divider />;
    case 'tip':
      return <ProTip {...block} />;
    case 'status':
      return <GameStatus {...block} />;
    case 'pay':
      // Opens the same payment as the game page does, so the receipt keeps no rules of its own
      // about paying.
      return (
        <PrimaryButton
          text="Clear Pending Payment"
          height={54}
          colors={purple}
          rightIcon={<Picture name="front-button-white" width={16} />}
          onPress={() => dispatch(takeAction('pay', game))}
        />
      );
    case 'end':
      return <Ending {...block} />;
  }
};

/** How it ended. */
const Ending = ({ status, text }: { status: string; text: string }) => {
  // A status without a colour of its own falls back to white, for the border and the text alike.
  const color = statusColor(status) ?? Colors.WHITE_WHITE_2;
  return (
    <View row center as="center" style={[styles.ending, { borderColor: color }]}>
      <Picture name={statusIcons(status)} width={18} />
      <Text style={[styles.text, { color }]}>{text}</Text>
    </View>
  );
};

const styles = StyleSheet.create({
  ending: { height: 40, paddingHorizontal: 18, gap: 8, borderWidth: 1, borderRadius: 20 },
  text: { fontFamily: 'Nexa-Bold', fontSize: 15, lineHeight: 21 },
});

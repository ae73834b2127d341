import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { push } from '@/platform/navigation';
import { loadReceipt } from '@/store/actions/games';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { LineComponent } from '@/ui/LineComponent';
import { Colors } from '@/ui/UiKit';
import { LinkCard } from './LinkCard';

interface OfGame {
  gameId: string;
}

/** Leads to the game's expenses, and tells what they come to. A game whose bill is never split gets no new ones. */
export const AddExpenseCard = ({ gameId, isSplit }: OfGame & { isSplit: boolean }) => {
  const dispatch = useAppDispatch();
  const expense = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]?.receipt?.added_expense) ?? 0;
  useEffect(() => {
    dispatch(loadReceipt(gameId));
  }, [gameId]);

  if (expense === 0 && !isSplit) return null;
  return (
    <>
      <LineComponent style={{ marginHorizontal: 16 }} />
      <Entry
        gameId={gameId}
        {...(expense > 0 && {
          title: 'Edit added expense',
          text: `Rs. ${expense} currently added to the bill.`,
        })}
      />
    </>
  );
};

/** Waits for a use. The same way on a card of its own, where the game's costs aren't known. */
export const ExpenseChip = ({ gameId }: OfGame) => (
  <LinearGradient colors={['#1C2029', Colors.BLACK_CARD_BLACK]} style={{ borderRadius: 14 }}>
    <Entry gameId={gameId} />
  </LinearGradient>
);

const Entry = ({
  gameId,
  title = 'Add expenses to the bill',
  text = 'Split consumables like shuttles, balls and other expenses with players.',
}: OfGame & { title?: string; text?: string }) => (
  <LinkCard
    icon="expense_cart"
    title={title}
    text={text}
    color="#7DB36B"
    onPress={() => push('AddExpense', { gameId })}
  />
);

import { useEffect } from 'react';
import { push } from '@/platform/navigation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { fetchNewReceipt } from '../actions';
import { LinkCard } from './LinkCard';

/** Leads to the game's expenses, and tells what they come to. */
export const AddExpenseCard = ({ gameId }: { gameId: string }) => {
  const dispatch = useAppDispatch();
  const expense = useAppSelector(({ gameReducer }) => gameReducer.games[gameId]?.receipt?.added_expense) ?? 0;
  useEffect(() => {
    dispatch(fetchNewReceipt(gameId));
  }, [gameId]);

  const [title, text] =
    expense > 0
      ? ['Edit added expense', `Rs. ${expense} currently added to the bill.`]
      : [
          'Add expenses to the bill',
          'Split consumables like shuttles, balls and other expenses with players.',
        ];
  return (
    <LinkCard
      icon="expense_cart"
      title={title}
      text={text}
      color="#7DB36B"
      onPress={() => push('AddExpense', { gameId })}
    />
  );
};

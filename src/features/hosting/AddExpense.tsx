import { useState } from 'react';
import type { AddedExpenseSummary, Game } from '@/domain/records';
import { back, thisScreen, useParams } from '@/platform/navigation';
import { mayBeDone } from '@/server/ask';
import { showToast } from '@/store/actions/toasts';
import { useAppDispatch } from '@/store/hooks';
import { useOwnGame } from '@/store/useOwnGame';
import { ErrorBanner } from '@/ui/ErrorBanner';
import { FormScroll } from '@/ui/FormScroll';
import { GradientButton } from '@/ui/GradientButton';
import { HeaderComponent } from '@/ui/HeaderComponent';
import { LoadFailed } from '@/ui/LoadFailed';
import { LoadingCover } from '@/ui/LoadingCover';
import { Picture } from '@/ui/Picture';
import { Toasts } from '@/ui/Toasts';
import { Colors, Text, Typo, View } from '@/ui/UiKit';
import { useLoad } from '@/ui/useLoad';
import { useTask } from '@/ui/useTask';
import { overtaken, saveExpenses } from './actions';
import {
  canAddRow,
  canSaveExpenses,
  type ExpenseRow,
  expensesOf,
  isAboveCap,
  isUnanswered,
  totalOf,
  withSent,
} from './expenseRules';
import { getAddedExpense } from './requests';
import { ExpenseItem } from './widgets/ExpenseItem';
import { InfoBox, NoteBox } from './widgets/ExpenseNotes';

/** What a game costs apart from the slot. */
const AddExpense = () => {
  const { gameId } = useParams('AddExpense');
  const { game, failure: noGame, load: loadGame } = useOwnGame(gameId);
  const { data: summary, failure, load } = useLoad(() => getAddedExpense(gameId), [gameId]);

  const retry = () => {
    if (noGame) loadGame();
    if (!summary) load();
  };

  // Nobody has joined yet and nothing is on the bill.
  const isNew = game?.users.length === 1 && summary?.added_expense === 0;
  return (
    <View f={1} bg={Colors.BLACK_BG_BLACK}>
      <HeaderComponent heading={isNew ? 'Add an expense' : 'Edit expenses'} onPress={() => back()} />
      {game && summary ? (
        <Expenses
          key={JSON.stringify(summary.added_expense_details)}
          game={game}
          summary={summary}
          isNew={isNew}
          onOvertaken={load}
        />
      ) : noGame || failure ? (
        <LoadFailed message={noGame || failure} onRetry={retry} />
      ) : (
        <LoadingCover />
      )}
      <Toasts />
    </View>
  );
};

export default AddExpense;

interface ExpensesProps {
  game: Game;
  summary: AddedExpenseSummary;
  isNew: boolean;
  onOvertaken: () => void;
}

const Expenses = ({ game, summary, isNew, onOvertaken }: ExpensesProps) => {
  const dispatch = useAppDispatch();
  const { isBusy, failure, run } = useTask();
  const [rows, setRows] = useState<ExpenseRow[]>(() => {
    const stored = summary.added_expense_details.map((known, key) => ({
      key,
      type: known.type,
      amount: `${known.amount}`,
      known,
    }));
    return stored.length > 0 ? stored : [emptyRow(0)];
  });
  const shown = rows.filter(({ isRemoved }) => !isRemoved);
  const canSave = canSaveExpenses(rows, summary, isNew);
  const canAdd = canAddRow(shown);

  const change = (key: number, entry: Partial<ExpenseRow>) =>
    setRows(rows.map((row) => (row.key === key ? { ...row, ...entry } : row)));

  const save = () => {
    if (!canSave) return;
    if (isAboveCap(shown, summary))
      return dispatch(showToast(warning(lockedText(summary.added_expense_locked_at))));
    if (isNew && expensesOf(shown).length === 0 && !isUnanswered(rows)) return back();
    const isHere = thisScreen();
    run(async () => {
      const answer = await dispatch(saveExpenses(game._id, rows));
      if (answer === overtaken) {
        dispatch(showToast(warning(overtaken.message)));
        onOvertaken();
        return;
      }
      if (answer.ok || mayBeDone(answer)) setRows((held) => withSent(held, rows));
      if (!answer.ok) return answer;
      if (!isHere()) return;
      dispatch(showToast(savedToast(isNew)));
      back();
    });
  };

  return (
    <>
      <FormScroll contentContainerStyle={styles.content}>
        {shown.map((row) => (
          <ExpenseItem
            key={row.key}
            row={row}
            onChange={(entry) => change(row.key, entry)}
            onRemove={() => change(row.key, { isRemoved: true })}
          />
        ))}
        <View
          row
          center
          testID="Add another expense"
          disabled={!canAdd}
          onPress={() => setRows([...rows, emptyRow(rows.length)])}
          style={[styles.add, !canAdd && { opacity: 0.4 }]}
        >
          <Picture name="plus" width={18} />
          <Text c={Colors.WHITE_WHITE_1} style={Typo.BUTTON_NEXA_BOLD_15}>
            Add another expense
          </Text>
        </View>
        <View row ai="center" mv={12}>
          <Text f={1} c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
            Total
          </Text>
          <Picture name="rupee_white_1" width={17} />
          <Text testID="total" c={Colors.WHITE_WHITE_1} style={Typo.TITLE_2_NEXA_BOLD_19_1}>
            {totalOf(shown).toFixed(2)}
          </Text>
        </View>
        {game.venue.payments && (
          <>
            <InfoBox
              title="How this works?"
              subText="Any expense you add will be shared with players who join your game."
              subText2="Once you split the bill, this expense will be collected from them and sent to you."
            />
            <NoteBox
              title="Note"
              subText="These expenses cannot be increased once a player joins this game."
              subText2="It can however be decreased before you split the bill."
            />
          </>
        )}
      </FormScroll>
      <GradientButton button_text="Save" testID="Save" isActive={canSave} loader={isBusy} onPress={save} />
      {failure !== '' && <ErrorBanner text={failure} />}
    </>
  );
};

const emptyRow = (key: number): ExpenseRow => ({ key, type: '', amount: '' });

const lockedText = (most: number) =>
  `You can only add an expense upto ₹${most} as players have joined with the same. Remove all players if you want to add more expenses.`;

const warning = (text: string) => ({
  text,
  colors: ['#D15962', '#9E363E'] as [string, string],
  start: { x: 0.82, y: 0 },
  end: { x: 0.14, y: 1 },
});

const savedToast = (isNew: boolean) => ({
  subtext: isNew ? 'Expense has been added to the bill.' : 'Expense has been edited.',
  colors: ['#2E8440', '#1A702C'] as [string, string],
  start: { x: 0.5, y: 0 },
  end: { x: 0.5, y: 1 },
});

const styles = {
  content: { paddingTop: 24, paddingBottom: 150, paddingHorizontal: 16, gap: 16 },
  add: {
    height: 48,
    gap: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: '#5A6580',
    borderRadius: 24,
  },
} as const;

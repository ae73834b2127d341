import { addAmounts, compareAmounts } from '@/domain/money';
import type { AddedExpense, AddedExpenseSummary } from '@/domain/records';

export type Expense = Pick<AddedExpense, 'type' | 'amount'>;

/** A line of the form; the price is as it was typed. */
export interface ExpenseRow {
  key: number;
  type: string;
  amount: string;
  /** As it was found on the bill; a new one has none. */
  known?: Expense;
  /** As saves have sent it since: it may stand on the bill so. */
  sent?: Expense[];
  isRemoved?: boolean;
}

/** Digits with at most one point and whole paise, without zeros at the start. */
export const cleanPrice = (typed: string): string => {
  const [rupees, ...rest] = typed.replace(/[^\d.]/g, '').split('.');
  const paise = rest.length > 0 ? `.${rest.join('').slice(0, 2)}` : '';
  return rupees.replace(/^0+/, '') + paise;
};

/** 0 while there is none. */
const priceOf = ({ amount }: ExpenseRow): number => Number(amount) || 0;

export const totalOf = (rows: ExpenseRow[]): number => addAmounts(...rows.map(priceOf));

const isNamed = ({ type }: ExpenseRow) => type.trim() !== '';

const isWhole = (row: ExpenseRow) => isNamed(row) && priceOf(row) > 0;

const isEmpty = (row: ExpenseRow) => !isNamed(row) && priceOf(row) === 0;

/** The last row must be filled in before there is another one. */
export const canAddRow = (rows: ExpenseRow[]): boolean =>
  rows.every((row, at) => at < rows.length - 1 || isWhole(row));

export const expensesOf = (rows: ExpenseRow[]): Expense[] =>
  rows
    .filter((row) => !row.isRemoved && isWhole(row))
    .map((row) => ({ type: row.type.trim(), amount: priceOf(row) }));

/** The same rows, of which a save has `sent` some while the form stays open. */
export const withSent = (rows: ExpenseRow[], sent: ExpenseRow[]): ExpenseRow[] =>
  rows.map((row) => ({
    ...row,
    sent: [...(row.sent ?? []), ...expensesOf(sent.filter(({ key }) => key === row.key))],
  }));

/** As it may stand on the bill. */
const standsOf = ({ known, sent = [] }: ExpenseRow): Expense[] => (known ? [known, ...sent] : sent);

/** The expenses as they are on the bill now, with what was added, changed and removed here laid over them. */
export const expensesOver = (now: Expense[], rows: ExpenseRow[]): Expense[] => {
  const found = findRows(now, rows);
  const kept = now.flatMap((expense) => {
    const row = found.get(expense);
    const { type, amount } = expense;
    if (!row) return [{ type, amount }];
    const stands = standsOf(row);
    return expensesOf([row]).map((entered) => ({
      type: stands.every((one) => hasSameName(one, entered)) ? type : entered.type,
      amount: stands.every((one) => hasSamePrice(one, entered)) ? amount : entered.amount,
    }));
  });
  const isFound = new Set(found.values());
  return [...kept, ...expensesOf(rows.filter((row) => !row.known && !isFound.has(row)))];
};

/** Whether another host has taken off what was changed here. */
export const isOvertaken = (now: Expense[], rows: ExpenseRow[]): boolean => {
  const isFound = new Set(findRows(now, rows).values());
  return rows.some((row) => {
    const [entered] = expensesOf([row]);
    return row.known && entered && !isFound.has(row) && !standsOf(row).every((one) => isSame(one, entered));
  });
};

/** Which row stands for which expense. Another host may have changed its name or its price meanwhile. */
const findRows = (now: Expense[], rows: ExpenseRow[]): Map<Expense, ExpenseRow> => {
  const found = new Map<Expense, ExpenseRow>();
  for (const isKnown of [isSame, hasSameName, hasSamePrice]) {
    const placed = new Set(found.values());
    for (const row of rows) {
      if (placed.has(row) || (!row.known && isKnown !== isSame)) continue;
      const stands = standsOf(row);
      const expense = now.find((one) => !found.has(one) && stands.some((other) => isKnown(one, other)));
      if (expense) found.set(expense, row);
    }
  }
  return found;
};

const hasSameName = (one: Expense, other: Expense) => one.type === other.type;
const hasSamePrice = (one: Expense, other: Expense) => one.amount === other.amount;
const isSame = (one: Expense, other: Expense) => hasSameName(one, other) && hasSamePrice(one, other);

/** Whether saving these rows would change nothing any more. */
export const isOnBill = (rows: ExpenseRow[], now: Expense[]): boolean => {
  const wanted = expensesOver(now, rows);
  return wanted.length === now.length && wanted.every((expense, at) => isSame(expense, now[at]));
};

/** The bill may be another one by now than the one that was found. */
export const isUnanswered = (rows: ExpenseRow[]): boolean => rows.some(({ sent }) => sent);

/** A price without a name would count in the sum, but never reach the bill. */
export const canSaveExpenses = (
  rows: ExpenseRow[],
  { added_expense_details }: Pick<AddedExpenseSummary, 'added_expense_details'>,
  isNew: boolean,
): boolean => {
  const stored = added_expense_details.map(({ type, amount }) => ({ type, amount }));
  const isAsStored = JSON.stringify(expensesOf(rows)) === JSON.stringify(stored);
  const shown = rows.filter(({ isRemoved }) => !isRemoved);
  const isChanged = isNew ? shown.length > 0 : !isAsStored;
  return shown.every((row) => isWhole(row) || isEmpty(row)) && (isChanged || isUnanswered(rows));
};

/** Whoever has joined did so with the expenses as they were. */
export const isAboveCap = (
  rows: ExpenseRow[],
  {
    added_expense_locked,
    added_expense_locked_at,
  }: Pick<AddedExpenseSummary, 'added_expense_locked' | 'added_expense_locked_at'>,
): boolean => added_expense_locked && compareAmounts(totalOf(rows), added_expense_locked_at) > 0;

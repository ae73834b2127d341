import { addAmounts, compareAmounts } from '@/domain/money';
import type { AddedExpenseSummary } from '@/domain/records';

/** A line of the form; the price is as it was typed. */
export interface ExpenseRow {
  key: number;
  type: string;
  amount: string;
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

export const expensesOf = (rows: ExpenseRow[]): { type: string; amount: number }[] =>
  rows.filter(isWhole).map((row) => ({ type: row.type.trim(), amount: priceOf(row) }));

/** A price without a name would count in the sum, but never reach the bill. */
export const canSaveExpenses = (
  rows: ExpenseRow[],
  { added_expense_details }: Pick<AddedExpenseSummary, 'added_expense_details'>,
  isNew: boolean,
): boolean => {
  const stored = added_expense_details.map(({ type, amount }) => ({ type, amount }));
  const isSame = JSON.stringify(expensesOf(rows)) === JSON.stringify(stored);
  return rows.every((row) => isWhole(row) || isEmpty(row)) && (isNew ? rows.length > 0 : !isSame);
};

/** Whoever has joined did so with the expenses as they were. */
export const isAboveCap = (
  rows: ExpenseRow[],
  {
    added_expense_locked,
    added_expense_locked_at,
  }: Pick<AddedExpenseSummary, 'added_expense_locked' | 'added_expense_locked_at'>,
): boolean => added_expense_locked && compareAmounts(totalOf(rows), added_expense_locked_at) > 0;

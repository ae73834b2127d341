import { gameDayLabel } from '@/domain/days';
import type { ListedGame } from '@/domain/records';
import { dayKey, india, type Time } from '@/domain/time';

export type TimelineRow =
  | { kind: 'month'; month: string }
  /** The first game of a day says which. */
  | { kind: 'game'; game: ListedGame; day?: string }
  | { kind: 'monthEnd'; month: string };

/** Games by month in the order that they came in; those of a later page join the month that is there. */
export const timelineRows = (games: ListedGame[], now: Time): TimelineRow[] => {
  const months = new Map<string, ListedGame[]>();
  for (const game of games) {
    const month = india(game.start_time).format('MMM YYYY');
    months.set(month, [...(months.get(month) ?? []), game]);
  }
  return [...months].flatMap(([month, played]) => [
    { kind: 'month' as const, month },
    ...played.map((game, index) => {
      const isNewDay = index === 0 || dayKey(played[index - 1].start_time) !== dayKey(game.start_time);
      return { kind: 'game' as const, game, day: isNewDay ? gameDayLabel(game.start_time, now) : undefined };
    }),
    { kind: 'monthEnd' as const, month },
  ]);
};

import type { Game, GameSkillLevel } from '@/domain/records';

export type Level = GameSkillLevel['level_type'];

export const levelsOf = ({ skill_level }: Pick<Game, 'skill_level'>): Level[] =>
  skill_level.map(({ level_type }) => level_type);

export const isSameLevels = (some: Level[], others: Level[]): boolean =>
  String([...some].sort()) === String([...others].sort());

/** What a tap on a level makes of those that are picked: at most two, side by side. */
export const toggleLevel = (picked: Level[], level: Level): Level[] | { warning: string; time: number } => {
  if (picked.includes(level)) return picked.filter((other) => other !== level);
  if (picked.length > 1) return { warning: 'All three skill levels cannot be selected.', time: 3000 };
  const both = [...picked, level];
  if (both.includes('Beginner') && both.includes('Advanced'))
    return { warning: 'You can only pick skill levels adjacent to each other.', time: 30_000 };
  return both;
};

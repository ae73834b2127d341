import { inWords } from '@/domain/comments';
import type { AlertRecord } from '@/domain/records';
import type { AlertKind, Target } from './alertKinds';
import { actors } from './rules';

/** A run of words in one look. */
export interface Piece {
  text: string;
  look?: 'name' | 'mention';
  opens?: Target;
}

/** What an alert says, with its names filled in. */
export const sentence = ({ says = '', saysThen = says, clubOpens }: AlertKind, alert: AlertRecord): Piece[] =>
  (alert.action === 'done' ? saysThen : says)
    .split(/(\{\w+\})/)
    .flatMap((part): Piece[] => {
      switch (part) {
        case '{who}':
          return [name(actors(alert)[0]?.handle)];
        case '{all}':
          return actorList(actors(alert).map(({ handle }) => handle));
        case '{game}':
          return [name(alert.game?.name)];
        case '{club}':
          return [{ ...name(alert.club?.name), opens: clubOpens }];
        case '{comment}':
          return commentWords(alert);
        default:
          return [{ text: part }];
      }
    })
    .filter(({ text }) => text);

/** The words of a comment. Who is mentioned there stands out. */
export const commentWords = ({ commentReply }: Pick<AlertRecord, 'commentReply'>): Piece[] =>
  inWords(commentReply?.message ?? '').map(({ text, isMention }) => ({
    text,
    look: isMention ? 'mention' : undefined,
  }));

const name = (text = ''): Piece => ({ text, look: 'name' });

const actorList = ([first, second, ...others]: string[]): Piece[] => {
  if (!second) return [name(first)];
  const and = { text: ' and ' };
  if (others.length === 0) return [name(first), and, name(second)];
  const last = others.length === 1 ? others[0] : `${others.length} more`;
  return [name(first), { text: ', ' }, name(second), and, name(last)];
};

import type { StoreAction } from './store';

/** What one type of action changes in a slice. Each names the payload that it expects. */
type Change<State> = (payload: never, state: State) => Partial<State>;

/** The update function of a slice: a type that is not in its table changes nothing. */
export const slice =
  <State extends object>(initial: State, changes: Record<string, Change<State>>) =>
  (state: State = initial, { type, payload }: StoreAction): State => {
    const change = changes[type];
    return change ? { ...state, ...change(payload as never, state) } : state;
  };

/** The change that puts the payload into one field. */
export const set =
  <Field extends string>(field: Field) =>
  (payload: never) =>
    ({ [field]: payload }) as Record<Field, never>;

/** What a record's field holds before the record has arrived: its missing `_id` tells. */
export interface Missing {
  _id?: undefined;
}

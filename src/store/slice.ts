import type { UnknownAction } from 'redux';

/** What each type of action changes in a slice, from the payload that it names. */
type Changes<State> = Record<string, (payload: never, state: State) => Partial<State>>;

/** A change that reads no payload is dispatched without one. */
type ActionOf<Type, Change> = Change extends () => unknown
  ? { type: Type; payload?: undefined }
  : Change extends (payload: infer Payload, ...more: never) => unknown
    ? [Payload] extends [never]
      ? { type: Type; payload?: undefined }
      : { type: Type; payload: Payload }
    : never;

interface Reducer<State, Table> {
  (state: State | undefined, action: UnknownAction): State;
  /** Only a type: the actions that change this slice. */
  action?: { [Type in keyof Table]: ActionOf<Type, Table[Type]> }[keyof Table];
}

/** What the slice of a state is made with. */
export const sliceOf = <State extends object>() => ({
  /** The update function: a type that is not in its table changes nothing. */
  slice:
    <Table extends Changes<State>>(initial: State, changes: Table): Reducer<State, Table> =>
    (state = initial, { type, payload }) => {
      const change = (changes as Changes<State>)[type];
      return change ? { ...state, ...change(payload as never, state) } : state;
    },
  /** The change that puts the payload into one field. */
  set:
    <Field extends keyof State>(field: Field) =>
    (payload: State[Field], _state: State): Partial<State> =>
      ({ [field]: payload }) as unknown as Partial<State>,
});

/** What a record's field holds before the record has arrived: its missing `_id` tells. */
export interface Missing {
  _id?: undefined;
}

export interface Action {
  type: string;
  payload?: unknown;
}

/** An action creator that sets a field of the store, with the field's name, initial value and action type. */
export interface Field<Name extends string = string, Value = unknown, Type extends string = string> {
  (value: Value): Action;
  field: Name;
  first: Value;
  typeName: Type;
  type: string;
}

/** Declares a field of the store: its name, its initial value, and the action type that sets it. */
export function field<Name extends string, Value, Type extends string>(
  name: Name,
  first: Value,
  typeName: Type,
  type: string = typeName.toLowerCase(),
): Field<Name, Value, Type> {
  return Object.assign((payload: Value): Action => ({ type, payload }), { field: name, first, typeName, type });
}

// oxlint-disable-next-line typescript/no-explicit-any -- a creator takes only its own field's values
export type Fields = Readonly<Record<string, Field<string, any>>>;
type StateOf<F extends Fields> = { [C in keyof F as F[C]['field']]: F[C]['first'] };
type TypesOf<F extends Fields> = { readonly [C in keyof F as F[C]['typeName']]: string };

export const typesOf = <F extends Fields>(fields: F) =>
  Object.fromEntries(Object.values(fields).map(({ typeName, type }) => [typeName, type])) as TypesOf<F>;

/** Changes that an action makes besides setting its field. */
type Effects<State> = Readonly<Record<string, (state: State, payload: unknown) => Partial<State>>>;

/** Creates the reducer of a slice. `more` has the initial values of fields that only `effects` change. */
export function reducerOf<F extends Fields, More extends object = object>(
  fields: F,
  more?: More,
  effects: Effects<StateOf<F> & More> = {},
) {
  type State = StateOf<F> & More;
  const all = Object.values(fields);
  const known = all.filter(({ first }) => first !== undefined).map((one) => [one.field, one.first]);
  const initial = { ...Object.fromEntries(known), ...more } as State;
  const fieldOf = new Map(all.map((one) => [one.type, one.field]));
  return (state: State = initial, { type, payload }: Action): State => {
    const [name, effect] = [fieldOf.get(type), effects[type]];
    if (!name && !effect) return state;
    return { ...state, ...(name && { [name]: payload }), ...effect?.(state, payload) };
  };
}

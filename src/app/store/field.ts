export interface Action {
  type: string;
  payload?: unknown;
}

/** The creator of the action that fills a field, with all that the store has to know of the field. */
export interface Field<Name extends string = string, Value = unknown, Type extends string = string> {
  (value: Value): Action;
  field: Name;
  first: Value;
  typeName: Type;
  type: string;
}

/** A field of the store: its name, its first value, and the type of the action that replaces the value. */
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

/** What an action changes beside the field that it fills. */
type Effects<State> = Readonly<Record<string, (state: State, payload: unknown) => Partial<State>>>;

/** The reducer of a part of the store. `more` are first values of fields that only `effects` change. */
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

interface Held {
  held?: unknown;
}

/**
 * The other side of react-native-worklets. It does not run here: shared values keep what the app gives them, and nothing
 * moves. `plain` makes an object of the app's own world.
 */
export function createWorklets(keyframes: object, plain: () => object): object {
  const serialized = (held?: unknown) => Object.assign(plain(), { __serializableRef: true, held });
  const shared = (_runtime: unknown, { held }: Held) => {
    const own: Record<PropertyKey, unknown> = { value: held };
    return new Proxy<object>(serialized(), {
      get: (target, name) => (name in own ? own[name] : Reflect.get(target, name)),
      set: (target, name, value) => Reflect.set(name in own ? own : target, name, value),
      defineProperty: (target, name, what) => name in own || Reflect.defineProperty(target, name, what),
    });
  };
  const known = {
    ...keyframes,
    createShareable: shared,
    createSerializableObject: (_props: unknown, _persists: unknown, object: unknown) => serialized(object),
  };
  const other = (name: PropertyKey) => (String(name).startsWith('create') ? serialized : () => undefined);
  return new Proxy(known, { get: (target, name) => Reflect.get(target, name) ?? other(name) });
}

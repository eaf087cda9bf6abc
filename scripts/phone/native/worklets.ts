interface Held {
  held?: unknown;
}

/**
 * Simulates the native side of react-native-worklets. Worklets don't run: shared values keep what the app sets, and
 * nothing moves. `plain` creates an object in the app's `vm` context.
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

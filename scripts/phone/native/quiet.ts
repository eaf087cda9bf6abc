import { SharedObject } from './objects';

const ignored = new Set(['then', 'toJSON', '$$typeof']);

/** Wraps a simulated native module: methods that it lacks do nothing and return nothing. */
export const quiet = <Known extends object>(known: Known): Known =>
  new Proxy(known, {
    get: (target, key) => {
      if (key in target) return Reflect.get(target, key);
      if (typeof key !== 'string' || ignored.has(key)) return undefined;
      if (key === 'getConstants') return () => ({});
      // Events of newer modules: `onEvent(listener)` returns a subscription.
      if (/^on[A-Z]/.test(key)) return () => ({ remove() {} });
      // Classes of native objects.
      if (/^[A-Z]/.test(key)) return class extends SharedObject {};
      return key.endsWith('Async') ? () => Promise.resolve() : () => undefined;
    },
  });

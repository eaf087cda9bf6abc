import { SharedObject } from './objects';

const ignored = new Set(['then', 'toJSON', '$$typeof']);

/** Something of the phone's own side. What it does not name does nothing, and answers nothing. */
export const quiet = <Known extends object>(known: Known): Known =>
  new Proxy(known, {
    get: (target, key) => {
      if (key in target) return Reflect.get(target, key);
      if (typeof key !== 'string' || ignored.has(key)) return undefined;
      if (key === 'getConstants') return () => ({});
      // Events of newer modules: a function that takes the listener.
      if (/^on[A-Z]/.test(key)) return () => ({ remove() {} });
      // Classes whose objects live on the phone's own side.
      if (/^[A-Z]/.test(key)) return class extends SharedObject {};
      return key.endsWith('Async') ? () => Promise.resolve() : () => undefined;
    },
  });

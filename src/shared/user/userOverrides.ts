import { useSyncExternalStore } from 'react';
import { createEmitter } from '#/shared/emitter';

type Fields = Readonly<Record<string, unknown>>;

let fields: Fields = {};
const { subscribe, emit } = createEmitter();

function replace(next: Fields): void {
  fields = next;
  emit();
}

/**
 * Fields of the user's record, by their paths, that are newer than a read of the record: a listener has reported them, or the
 * user has changed them here, and the back end may not have received that request yet.
 */
export const userOverrides = (): Fields => fields;
export const useUserOverrides = (): Fields => useSyncExternalStore(subscribe, userOverrides);

/** Call it with what a request of the user will change. It holds until the record changes, or the user signs out. */
export const overrideUserFields = (changed: object): void => replace({ ...fields, ...changed });

/** The server has sent a field. What it holds may still lack some of the user's changes below its path. */
export function confirmUserField(field: string, value: unknown): void {
  const isPending = ([path, own]: [string, unknown]) =>
    !path.startsWith(`${field}/`) || (value as Fields | null)?.[path.slice(field.length + 1)] !== own;
  const all = Object.entries(fields);
  const pending = all.filter(isPending);
  const isKnown = field in fields;
  if (isKnown || pending.length < all.length)
    replace({ ...Object.fromEntries(pending), ...(isKnown && { [field]: value }) });
}

export const clearUserOverrides = (): void => replace({});

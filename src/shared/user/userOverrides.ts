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
 * Fields of the user's record, by path, that are newer than a read of the whole record: a listener has reported them,
 * or the user has changed them here and the back end may not have received the request yet.
 */
export const userOverrides = (): Fields => fields;
export const useUserOverrides = (): Fields => useSyncExternalStore(subscribe, userOverrides);

/**
 * Call it with the fields that a request of the user will change. They apply until the record changes, or the user
 * signs out.
 */
export const overrideUserFields = (changed: object): void => replace({ ...fields, ...changed });

/**
 * Takes a field from the server, and drops the overrides that it contains. Others below its path stay: they are still
 * pending.
 */
export function confirmUserField(field: string, value: unknown): void {
  const isPending = ([path, override]: [string, unknown]) =>
    !path.startsWith(`${field}/`) || (value as Fields | null)?.[path.slice(field.length + 1)] !== override;
  const all = Object.entries(fields);
  const pending = all.filter(isPending);
  const isOverridden = field in fields;
  if (isOverridden || pending.length < all.length)
    replace({ ...Object.fromEntries(pending), ...(isOverridden && { [field]: value }) });
}

export const clearUserOverrides = (): void => replace({});

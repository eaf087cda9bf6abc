import { useState, useSyncExternalStore } from 'react';
import type { Wording } from '#/shared/language';
import type { Writing } from './Writing';

const never = () => () => undefined;

/** What a text lacked when it was sent. It is told until somebody writes on: they may have mended it by then. */
export function useFlaw<T = Wording>(text: string | Writing): [flaw: T | undefined, tell: (flaw?: T) => void] {
  const [found, setFound] = useState<{ flaw?: T; of: string }>();
  const now = () => (typeof text === 'string' ? text : text.now.text);
  const stands = useSyncExternalStore(typeof text === 'string' ? never : text.follow, () => now() === found?.of);
  return [stands ? found?.flaw : undefined, (flaw) => setFound({ flaw, of: now() })];
}

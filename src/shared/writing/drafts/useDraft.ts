import { useEffect, useRef, useState } from 'react';
import type { Writing, Written } from '../Writing';
import { drafts, type Place } from '.';

/** A state that outlives its form: the text of a field, or all texts of a form. What is typed first wins over the draft. */
export function useDraft<T>({ about, until }: Place, first: T): [T, (value: T) => void] {
  const [value, setValue] = useState(first);
  const touched = useRef(false);
  useEffect(() => {
    let open = true;
    void drafts.read<T>({ about, until }).then((kept) => {
      if (open && kept !== undefined && !touched.current) setValue(kept);
    });
    return () => {
      open = false;
    };
  }, [about, until]);
  const change = (next: T) => {
    touched.current = true;
    setValue(next);
    drafts.keep({ about, until }, next === '' ? undefined : next);
  };
  return [value, change];
}

/** The same for a scored text, with its scores. */
export function useWritingDraft(writing: Writing, { about, until }: Place, onRestored?: () => void): void {
  const restored = useRef(onRestored);
  useEffect(() => {
    let open = true;
    const place = { about, until };
    void drafts.read<Written>(place).then((kept) => {
      if (!open || !kept || writing.now.text) return;
      writing.restore(kept);
      restored.current?.();
    });
    let last = writing.now;
    const stop = writing.follow(() => {
      if (writing.now.text.trim()) drafts.keep(place, writing.now);
      else if (last.text.trim()) drafts.keep(place, undefined);
      last = writing.now;
    });
    return () => {
      open = false;
      stop();
    };
  }, [writing, about, until]);
}

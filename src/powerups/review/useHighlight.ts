import { useEffect, useState } from 'react';
import { useTextLanguage } from '#/shared/common/Text';
import type { Report } from '#/shared/people';
import { inTime, SILENCE_SECONDS } from '#/shared/within';
import { findHighlight } from './highlights';
import { type Highlight, noHighlight } from './review';

/** What was found about people while the scene is open, by address. */
export type KnownHighlights = Map<string, string>;

/** Undefined while it is being written. */
export function useHighlight(person: Report, known: KnownHighlights): Highlight | undefined {
  const language = useTextLanguage();
  const [highlight, setHighlight] = useState<Highlight | undefined>(() => {
    const text = known.get(person.email);
    return text ? { text, prompt: '' } : undefined;
  });
  const isMissing = highlight === undefined;
  useEffect(() => {
    if (!isMissing) return undefined;
    let open = true;
    void inTime(SILENCE_SECONDS, findHighlight(person, language)).then((found = noHighlight) => {
      if (found.text) known.set(person.email, found.text);
      if (open) setHighlight(found);
    });
    return () => {
      open = false;
    };
  }, [isMissing, person, language, known]);
  return highlight;
}

import { useEffect, useState } from 'react';
import { useTextLanguage } from '#/shared/common/Text';
import type { Report } from '#/shared/people';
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
    const take = (found: Highlight) => {
      if (found.text) known.set(person.email, found.text);
      if (open) setHighlight(found);
    };
    findHighlight(person, language).then(take, (error: unknown) => {
      console.warn('A highlight was not written', error);
      take(noHighlight);
    });
    return () => {
      open = false;
    };
  }, [isMissing, person, language, known]);
  return highlight;
}

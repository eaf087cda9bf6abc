import { useState } from 'react';
import { useTextLanguage } from '#/shared/common/Text';
import type { Report } from '#/shared/people';
import { useRecord } from '#/shared/reading';
import { findHighlight, type KnownHighlights } from './highlights';
import type { Highlight } from './review';

/** Returns the highlight, or undefined while the language model is writing it. */
export function useHighlight({ email, firstname = '' }: Report, known: KnownHighlights): Highlight | undefined {
  const language = useTextLanguage();
  const [text] = useState(() => known.get(email));
  const { record } = useRecord(findHighlight, text ? undefined : email, firstname, language, known);
  return text ? { text, prompt: '' } : record;
}

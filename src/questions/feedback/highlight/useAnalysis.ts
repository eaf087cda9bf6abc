import { useEffect, useState } from 'react';
import type { QuestionItem } from '#/app/store';
import { questionText } from '#/questions/page/texts';
import { coachAnswer, highlightAnswer } from '#/shared/writing/coach';
import { inBackground, saveAnalysis } from '../records';

interface Asked {
  item: QuestionItem;
  answer: string;
  firstname: string;
  language: string;
}

/** What the coach says (false when nobody answers) and where the skill shows; each undefined until it is known. */
export function useAnalysis({ item, answer, firstname, language }: Asked) {
  const [advice, setAdvice] = useState<string | false>();
  const [phrases, setPhrases] = useState<readonly string[]>();
  // The question is closed: its document gets the analysis even if the card has gone by then.
  useEffect(() => {
    const asked = [questionText(item, language), answer, item.power_tag] as const;
    void coachAnswer(...asked, firstname, language).then((reply) => {
      setAdvice(reply ?? false);
      if (reply) inBackground(saveAnalysis(item.key, { analysis: [reply] }));
    });
    void highlightAnswer(...asked).then((reply) => {
      const highlights = ((reply && reply.highlight) || []) as string[];
      setPhrases(highlights);
      if (highlights.length) inBackground(saveAnalysis(item.key, { highlights }));
    });
    // oxlint-disable-next-line react-hooks/exhaustive-deps -- one answer is analysed once
  }, []);
  return { advice, phrases };
}

import { useEffect, useState } from 'react';
import type { SceneProps } from '#/app/router';
import type { Company } from '#/shared/company';
import { cachedSummary, getCoreValueSummary } from './records';
import { type Summary, withRecognition } from './summary';

type Recognition = SceneProps<'quizend'>['summary_recognition'];

/**
 * The summary as it was last known, anew with each visit; what the user has just given counts at once. Undefined until
 * the first one comes, null if it does not.
 */
export function useSummary(company: Company, visit: number, given: Recognition): Summary | null | undefined {
  const [summary, setSummary] = useState<Summary | null | undefined>(cachedSummary);
  useEffect(() => {
    if (!visit) return undefined;
    let wanted = true;
    const arrived = (answer?: Summary) => wanted && setSummary((last) => answer || last || null);
    getCoreValueSummary(company).then(arrived, (error: unknown) => {
      console.warn('The recognition summary did not come', error);
      arrived();
    });
    return () => {
      wanted = false;
    };
  }, [company, visit]);
  const [counted, setCounted] = useState(given);
  if (given !== counted) {
    setCounted(given);
    if (given?.total && summary) setSummary(withRecognition(summary, given));
  }
  return summary;
}

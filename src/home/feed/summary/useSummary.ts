import { useEffect, useState } from 'react';
import type { SceneProps } from '#/app/router';
import type { Company } from '#/shared/company';
import { cachedSummary, getCoreValueSummary } from './records';
import { type Summary, withRecognition } from './summary';

type Recognition = SceneProps<'quizend'>['summary_recognition'];

/**
 * Returns the stored summary until the service has responded; each visit fetches it again, and what the user has just
 * given is counted at once. Undefined while the first one loads, null if that fails.
 */
export function useSummary(company: Company, visit: number, given: Recognition): Summary | null | undefined {
  const [summary, setSummary] = useState<Summary | null | undefined>(cachedSummary);
  useEffect(() => {
    if (!visit) return undefined;
    let wanted = true;
    const arrived = (answer?: Summary) => wanted && setSummary((last) => answer || last || null);
    getCoreValueSummary(company).then(arrived, (error: unknown) => {
      console.warn('The recognition summary could not be loaded', error);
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

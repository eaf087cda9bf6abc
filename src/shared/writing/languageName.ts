import { readValue } from '#/shared/records/database';
import { inTime, WAIT_SECONDS } from '#/shared/within';

const known: Record<string, string> = { en: 'English', th: 'Thai' };

/** A language as the model knows it, in English. What has no name, or none in time, is English. */
export async function languageName(code = 'en'): Promise<string> {
  return known[code] ?? ((await inTime(WAIT_SECONDS, readValue<string>(`language/${code}/name`))) || 'English');
}

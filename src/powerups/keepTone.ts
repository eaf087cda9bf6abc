import { setDocument } from '#/shared/records/documents';
import { userDay, userTime } from '#/shared/time';
import { currentUser } from '#/shared/user';
import type { Written } from '#/shared/writing/Writing';

/** What a reason was worth. */
export interface Rated extends Pick<Written, 'toneAnalyse'> {
  /** A whole number up to 100. */
  effort: number;
  /** Left out where nobody asked for it, empty where nobody answered. */
  rating?: number | '';
}

/** Remembers how thanks were written, once a day for each kind, and `to` each person if there are several. */
export function keepTone(type: string, { toneAnalyse, effort, rating }: Rated, to?: string): void {
  const user = currentUser();
  if (!user) return;
  const { email, company, timezone } = user;
  const id = [userDay(timezone), email, type, ...(to ? [to] : [])].join('-');
  const record = { toneAnalyse, email, company, date: userTime(timezone), effort: String(effort), type, rating };
  setDocument(`toneanalyze/${id}`, record).catch((error: unknown) => console.warn('A tone was not kept', error));
}

import type { Wording } from '#/shared/language';
import { hasStarted, isMine, type ListedSession, startOf } from '#/shared/sessions/session';
import type { SignUp } from '#/shared/sessions/signUp';

export type Group = 'upcoming' | 'create' | 'complete';

/** The heading of a group, or a session in it. */
export type MyRow = { group: Group; heading: Wording } | { group: Group; session: ListedSession };

const headings: Record<Group, Wording> = {
  upcoming: ['MY UPCOMING SESSIONS', 'MY UPCOMING SESSIONS'],
  create: ['CREATED BY ME', 'CREATED BY ME'],
  complete: ['SESSIONS COMPLETED', 'เซสชั่นที่ผ่านไปแล้ว'],
};

interface Found {
  signUps: readonly SignUp[];
  /** The sessions of the sign-ups. Deleted ones are missing. */
  attended: readonly ListedSession[];
  organised: readonly ListedSession[];
}

interface Reader {
  email: string;
  timezone?: number | null;
}

/** Groups the user's sessions under headings. Uses the sessions' current times, not those copied into the sign-ups. */
export function mySessions(
  { signUps, attended, organised }: Found,
  { email, timezone }: Reader,
  now = new Date(),
): MyRow[] {
  const present = new Map(attended.map((session) => [session.class_id, session]));
  const isOver = (session: ListedSession) => hasStarted(session, timezone, now);
  const all = signUps
    .map((signUp): ListedSession => present.get(signUp.class_id) ?? { ...signUp, calculate: 'Y' })
    .filter((session) => present.has(session.class_id) || isOver(session))
    .sort((a, b) => startOf(b, timezone).getTime() - startOf(a, timezone).getTime());
  const groups: Record<Group, readonly ListedSession[]> = {
    upcoming: all.filter((session) => !isOver(session)),
    create: organised,
    complete: all.filter(isOver),
  };
  return (Object.keys(headings) as Group[]).flatMap((group): MyRow[] => {
    const sessions = groups[group];
    if (sessions.length === 0) return [];
    const shown = group === 'create' ? sessions : sessions.filter((session) => !isMine(session, email));
    return [{ group, heading: headings[group] }, ...shown.map((session) => ({ group, session }))];
  });
}

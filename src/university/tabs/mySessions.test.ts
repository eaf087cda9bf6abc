import type { ListedSession } from '#/shared/sessions/session';
import type { SignUp } from '#/shared/sessions/signUp';
import { mySessions } from './mySessions';

const me = { email: 'me@demo.test', timezone: 7 };
const tuesday = new Date('2026-03-03T05:00:00Z');

const session = (class_id: string, class_datetime: string, create_user = 'other@demo.test') =>
  ({ class_id, class_datetime, create_user, timezone: 7, calculate: 'N' }) as ListedSession;
const signUp = (class_id: string, class_datetime: string, create_user?: string) =>
  ({ ...session(class_id, class_datetime, create_user), signup_email: me.email }) as unknown as SignUp;

const textsOf = (...found: Parameters<typeof mySessions>[0][]) =>
  found.map((one) =>
    mySessions(one, me, tuesday).map((row) =>
      'heading' in row ? row.heading[0] : `${row.group} ${row.session.class_id}`,
    ),
  );

test('a session that was moved is sorted by its new time', () => {
  const signUps = [signUp('moved', '2026-03-02 10:00:00')];
  const attended = [session('moved', '2026-03-06 10:00:00')];
  expect(textsOf({ signUps, attended, organised: [] })).toEqual([['MY UPCOMING SESSIONS', 'upcoming moved']]);
});

test('sessions deleted before their start are missing; attended ones stay', () => {
  const signUps = [signUp('removed', '2026-03-06 10:00:00'), signUp('held', '2026-03-01 10:00:00')];
  expect(textsOf({ signUps, attended: [], organised: [] })).toEqual([['SESSIONS COMPLETED', 'complete held']]);
});

test('the latest session comes first, and own ones are listed under "CREATED BY ME"', () => {
  const own = session('own', '2026-03-05 10:00:00', me.email);
  const attended = [session('week', '2026-03-09 10:00:00'), session('month', '2026-04-01 10:00:00'), own];
  const signUps = attended.map(({ class_id, class_datetime, create_user }) =>
    signUp(class_id, class_datetime, create_user),
  );
  expect(
    textsOf({ signUps, attended, organised: [own] }, { signUps: signUps.slice(2), attended, organised: [] }),
  ).toEqual([
    ['MY UPCOMING SESSIONS', 'upcoming month', 'upcoming week', 'CREATED BY ME', 'create own'],
    ['MY UPCOMING SESSIONS'],
  ]);
});

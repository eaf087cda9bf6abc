import { useEffect, useState } from 'react';
import { store } from '#/app/store';
import { universityReload } from '#/shared/actions';
import { Notice } from '#/shared/common/Notice';
import { type SendResult, watchSendResults } from '#/shared/records/durableWrites';
import { isSignedUp } from '#/shared/sessions/session';
import { currentUser } from '#/shared/user';
import { readSession } from '../records';
import type { SignUpChange } from '../session/changeSignUp';

/** Messages by result. `hasPlace`: the user is signed up now. */
const texts: Record<SignUpChange, (name: string, hasPlace: boolean) => string> = {
  sessionSignUp: (name, hasPlace) =>
    hasPlace
      ? `You are signed up for ${name}.`
      : `Your sign-up for ${name} didn’t go through. You haven’t been charged.`,
  sessionWithdrawal: (name, hasPlace) =>
    hasPlace ? `You are still signed up for ${name}. Please try again.` : `You are no longer signed up for ${name}.`,
};

/** Reports the results of sign-ups and withdrawals whose page has closed too early. */
export function SignUpResults() {
  const [results, setResults] = useState<readonly string[]>([]);
  useEffect(() => {
    const report = async (kind: SignUpChange, result: SendResult, id: string) => {
      const session = await readSession(id).catch(() => null);
      // Some companies' rules don't allow reading sign-ups. Then the session's own list decides.
      const isUnknown = result === 'unknown';
      if (isUnknown && !session) return;
      const hasPlace = isUnknown && session ? isSignedUp(session, currentUser()?.email) : result === 'done';
      const name = session ? `“${session.class_name}”` : 'a session';
      setResults((all) => [...all, texts[kind](name, hasPlace)]);
    };
    const watch = (kind: SignUpChange) =>
      watchSendResults(kind, (result, id) => {
        store.dispatch(universityReload('Y'));
        void report(kind, result, id);
      });
    const stops = [watch('sessionSignUp'), watch('sessionWithdrawal')];
    return () => stops.forEach((stop) => stop());
  }, []);
  const [first] = results;
  if (first === undefined) return null;
  return (
    <Notice title="Alert" onClose={() => setResults((all) => all.slice(1))}>
      {first}
    </Notice>
  );
}

import { useEffect, useState } from 'react';
import { store } from '#/app/store';
import { universityReload } from '#/shared/actions';
import { Notice } from '#/shared/common/Notice';
import { watchSendResults } from '#/shared/records/durableWrites';
import { readSession } from '../records';
import type { SignUpChange } from '../session/changeSignUp';

/** Messages by result. `hasPlace`: the user is signed up now. */
const texts: Record<SignUpChange, (name: string, hasPlace: boolean) => string> = {
  signUp: (name, hasPlace) =>
    hasPlace
      ? `You are signed up for ${name}.`
      : `Your sign-up for ${name} didn’t go through. You haven’t been charged.`,
  withdrawal: (name, hasPlace) =>
    hasPlace ? `You are still signed up for ${name}. Please try again.` : `You are no longer signed up for ${name}.`,
};

/** Reports the results of sign-ups and withdrawals whose page has closed too early. */
export function SignUpResults() {
  const [results, setResults] = useState<readonly string[]>([]);
  useEffect(() => {
    const watch = (kind: SignUpChange) =>
      watchSendResults(kind, (result, class_id) => {
        const hasPlace = result === 'done';
        const report = (name = 'a session') => setResults((all) => [...all, texts[kind](name, hasPlace)]);
        store.dispatch(universityReload('Y'));
        void readSession(class_id).then(
          (session) => report(session ? `“${session.class_name}”` : undefined),
          () => report(),
        );
      });
    const stops = [watch('signUp'), watch('withdrawal')];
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

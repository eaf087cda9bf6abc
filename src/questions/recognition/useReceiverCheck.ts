import { useState } from 'react';
import type { Wording } from '#/shared/language';
import type { Person } from '#/shared/people';
import { type checkReceivers, type checkReports, receiverRefusal } from '#/shared/people/receivers';

/** Checks the receivers of thanks before the answer is sent. `isChecking` is true meanwhile. */
export function useReceiverCheck(check: typeof checkReceivers | typeof checkReports) {
  const [isChecking, setChecking] = useState(false);
  /** Resolves to the message for the user if the answer must not be sent. */
  const refusalFor = async (receivers: readonly Person[]): Promise<Wording | undefined> => {
    setChecking(true);
    const emails = receivers.map(({ email }) => email);
    const refusal = await check(emails).then(
      () => undefined,
      (error: unknown) => receiverRefusal(error, receivers),
    );
    setChecking(false);
    return refusal;
  };
  return { isChecking, refusalFor };
}

import { startTransition, useMemo, useState } from 'react';
import type { UserRow } from '#/app/models';
import { isOnline } from '#/shared/device/connection';
import type { Stored } from '#/shared/records/database';
import { userTime } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { earn } from '#/shared/user/balances';
import { within } from '#/shared/within';
import { type Answer, answersOf } from './Answer';
import { dismiss, newAnswerId } from './records';
import { requestsIn, shownIn, type TrayRequest, turnOf } from './requests';

/** What a form hands over once it is filled. */
export interface Submission {
  /** Ends when the cloud has the answer. */
  write(id: string, user: UserRow): Promise<void>;
  /** What the user earns, or gives away. */
  coins?: number;
}

/** Seconds until a silent cloud counts as a lost connection. */
const PATIENCE = 15;

/** False when the cloud does not have the answer. Balance and request follow a sent one, whether or not anybody watches. */
async function submit(request: TrayRequest, answer: Answer, { write, coins = 0 }: Submission): Promise<boolean> {
  const user = currentUser();
  if (!user || answer.now.sending) return false;
  if (!isOnline()) {
    answer.refuse('offline');
    return false;
  }
  answer.startSending();
  try {
    await within(PATIENCE, async () => {
      answer.documentId ??= await newAnswerId();
      await write(answer.documentId, user);
    });
  } catch (error) {
    console.warn('An answer was not sent', error);
    answer.refuse('offline');
    return false;
  }
  const now = currentUser();
  if (now?.email === user.email && coins !== 0) earn('coin', coins);
  dismiss(request, user);
  return true;
}

/** The requests that wait in the user's record, and what becomes of them here. */
export function useTray(record: Stored | undefined) {
  const [answers] = useState(() => answersOf(currentUser()?.email));
  const [handled, setHandled] = useState<ReadonlySet<string>>(new Set());
  const [answering, setAnswering] = useState<TrayRequest>();

  const open = useMemo(() => (record ? requestsIn(record, userTime(currentUser()?.timezone)) : []), [record]);
  const [known, setKnown] = useState(open);
  if (known !== open) {
    setKnown(open);
    // What the record has dropped may come again.
    setHandled(new Set([...handled].filter((turn) => open.some((one) => turnOf(one) === turn))));
  }

  const close = () => setAnswering(undefined);
  const forget = (request: TrayRequest) => {
    answers.delete(request.key);
    setHandled((before) => new Set([...before, turnOf(request)]));
    setAnswering((current) => (current?.key === request.key ? undefined : current));
  };
  return {
    answers,
    answering,
    requests: shownIn(open, handled, answering),
    close,
    /** The panel of a face that was tapped; a second tap closes it. */
    openQuickFeedBack: (request: TrayRequest) =>
      // A form is large: it is built between the frames.
      startTransition(() => setAnswering((current) => (current?.key === request.key ? undefined : request))),
    /** False while an answer is on its way: there is nothing to reject any more. */
    reject(request: TrayRequest): boolean {
      const user = currentUser();
      if (!user || answers.get(request.key)?.now.sending) return false;
      dismiss(request, user);
      return true;
    },
    forget,
    async send(request: TrayRequest, submission: Submission): Promise<boolean> {
      const answer = answers.get(request.key);
      const isSent = answer !== undefined && (await submit(request, answer, submission));
      if (isSent) forget(request);
      return isSent;
    },
  };
}

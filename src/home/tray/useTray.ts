import { startTransition, useEffect, useEffectEvent, useMemo, useState } from 'react';
import type { UserRow } from '#/app/models';
import { isOnline } from '#/shared/device/connection';
import type { Stored } from '#/shared/records/database';
import { type Fate, followFates, type Order, sendOnce } from '#/shared/records/orders';
import type { UserRecord } from '#/shared/records/userRecord';
import { userTime } from '#/shared/time';
import { useNow } from '#/shared/time/clock';
import { currentUser } from '#/shared/user';
import { earn } from '#/shared/user/balances';
import { SILENCE_SECONDS, within } from '#/shared/within';
import { type Answer, answersOf } from './Answer';
import { forgetAnswer } from './keeping';
import { dismiss, stillWaits } from './records';
import { requestsIn, shownIn, type TrayRequest, turnOf } from './requests';

/** What a form hands over once it is filled. */
export interface Submission extends Pick<Order, 'fills'> {
  /** What the answer becomes, under the key of its order. */
  documents(key: string, user: UserRow): Readonly<Record<string, Stored>>;
  /** What the user earns, or gives away. */
  coins?: number;
  onSent?(user: UserRow): void;
}

/** Those who wait to hear what became of their answer, by its turn. */
const unclear = new Map<string, (fate: Fate) => void>();
const whenKnown = (turn: string): Promise<Fate> => new Promise((hear) => unclear.set(turn, hear));

/** The same on all phones of a user: of two answers in one moment the cloud keeps the first. */
const sharedKey = (request: TrayRequest, { email }: UserRow): string | undefined =>
  request.record.createdate && `${turnOf(request)} ${email}`.replaceAll(/[^\w-]+/g, '-');

async function write(request: TrayRequest, user: UserRow, { documents, fills }: Submission): Promise<Fate | 'late'> {
  if (!(await within(SILENCE_SECONDS, () => stillWaits(request, user)))) return 'late';
  const about = turnOf(request);
  const shared = sharedKey(request, user);
  const fate = await sendOnce({ kind: 'tray', about, fills, documents: (key) => documents(shared ?? key, user) });
  if (fate === 'declined') return 'late';
  return fate === 'unknown' ? whenKnown(about) : fate;
}

/**
 * False when the cloud does not have the answer, and never will; "late" when the user had given one elsewhere. Balance and
 * request follow a sent one, whether or not anybody watches.
 */
async function submit(request: TrayRequest, answer: Answer, submission: Submission): Promise<boolean | 'late'> {
  const user = currentUser();
  if (!user || answer.now.sending) return false;
  if (!isOnline()) {
    answer.refuse('offline');
    return false;
  }
  answer.startSending();
  const fate = await write(request, user, submission).catch((error: unknown) => {
    console.warn('An answer was not sent', error);
    return 'refused';
  });
  if (fate === 'late') return 'late';
  if (fate !== 'done') {
    answer.refuse('offline');
    return false;
  }
  const { coins = 0, onSent } = submission;
  if (currentUser()?.email === user.email && coins !== 0) earn('coin', coins);
  dismiss(request, user);
  onSent?.(user);
  return true;
}

/** Hears what became of unclear answers. One from before the app was closed still has its face in the tray. */
function useFates(open: readonly TrayRequest[], isRead: boolean): void {
  const requestOf = useEffectEvent((turn: string) => open.find((request) => turnOf(request) === turn));
  useEffect(() => {
    if (!isRead) return;
    return followFates('tray', (fate, turn) => {
      const hear = unclear.get(turn);
      unclear.delete(turn);
      if (hear) return hear(fate);
      const answered = requestOf(turn);
      const user = currentUser();
      if (fate !== 'done' || !answered || !user) return;
      dismiss(answered, user);
      forgetAnswer(answered.key);
    });
  }, [isRead]);
}

/** The requests that wait in the user's record, and what becomes of them here. */
export function useTray(record: UserRecord | undefined) {
  const [answers] = useState(() => answersOf(currentUser()?.email));
  const [handled, setHandled] = useState<ReadonlySet<string>>(new Set());
  const [answering, setAnswering] = useState<TrayRequest>();

  const now = useNow();
  const open = useMemo(() => (record ? requestsIn(record, userTime(currentUser()?.timezone, now)) : []), [record, now]);
  useFates(open, record !== undefined);
  const [known, setKnown] = useState(open);
  if (known !== open) {
    setKnown(open);
    // What the record has dropped may come again.
    setHandled(new Set([...handled].filter((turn) => open.some((one) => turnOf(one) === turn))));
  }

  const close = () => setAnswering(undefined);
  const forget = (request: TrayRequest) => {
    answers.delete(request.key);
    forgetAnswer(request.key);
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
      const ending = answer !== undefined && (await submit(request, answer, submission));
      if (ending) forget(request);
      return ending === true;
    },
  };
}

import { useEffect, useState } from 'react';
import { readConfig, saveConfig } from '#/app/models/config';
import { store } from '#/app/store';
import { updateUserRunning } from '#/shared/actions';
import { inBackground } from '#/shared/inBackground';
import { updateDocument } from '#/shared/records/firestore';
import { FIRST_AVATAR } from '#/shared/running/boosters';
import { extraPath, type Runner } from '#/shared/running/records';
import type { Extra } from '#/shared/running/stock';
import { useToday } from '#/shared/time/clock';
import { currentUser, useUser } from '#/shared/user';
import { useExtra } from '../race/avatars';
import { useRunner } from '../race/runner';
import type { noticeCards } from './noticeCards';

type Card = keyof typeof noticeCards;

const updateRunner = (runner: Runner, data: Partial<Runner>) =>
  void store.dispatch(updateUserRunning(runner.email, data));

/** Stores that the user has read the card. */
function acknowledge(runner: Runner, card: Card): void {
  updateRunner(runner, card === 'pickUp' ? { pickup_booster_status: false } : { reset: false });
  if (card !== 'extra') return;
  const path = extraPath({ ...runner, house: currentUser()?.house_id ?? '' }, FIRST_AVATAR);
  inBackground(updateDocument<Extra>(path, { status: 'hide' }), 'Failed to store that the card was read');
}

/** Returns the card to show now, and a function that closes it. */
export function useNoticeCard(): [Card | undefined, () => void] {
  const user = useUser();
  const profile = useRunner();
  // Before the user has joined, the setup guide shows instead.
  const runner = user?.get_googlefit === 'Y' ? profile : undefined;
  const found = useExtra();
  const extra = user?.house_id ? found : null;
  const today = useToday();
  const month = today.slice(0, 7);
  const [shownMonth] = useState(() => readConfig('trackMonthNotice')?.key);
  const [read, setRead] = useState<readonly Card[]>([]);

  const isKnown = Boolean(runner) && extra !== undefined;
  useEffect(() => {
    if (isKnown) saveConfig('trackMonthNotice', { key: month, valuestring: 'showdone' });
  }, [isKnown, month]);

  if (!runner) return [undefined, () => {}];
  const picksUp = runner.pickup_booster_status && (runner.pickup_booster_date ?? '') <= today;
  const recharge = extra?.status === 'show' ? 'extra' : runner.reset ? 'recharged' : undefined;
  const due = [picksUp ? 'pickUp' : undefined, isKnown && shownMonth !== month ? recharge : undefined] as const;
  const card = due.find((one) => one && !read.includes(one));
  const close = () => {
    if (!card) return;
    setRead([...read, card]);
    acknowledge(runner, card);
  };
  return [card, close];
}

import { useEffect, useEffectEvent, useState } from 'react';
import { isOpen, open } from '#/app/router';
import { store } from '#/app/store';
import { initApprovalRedeem } from '#/shared/actions';
import { readUser } from '#/shared/records/user';
import type { UserRecord } from '#/shared/records/userRecord';
import { useIsOnTop } from '#/shared/scene/hooks';
import { currentUser } from '#/shared/user';
import type { CheckedIn } from './checkIns';
import { openArrivals } from './openArrivals';
import { readCheckIns } from './readCheckIns';
import { findArrivals } from './records';

interface Props {
  visit: number;
  onRecord: (record: UserRecord) => void;
  /** Colleagues, and the user, who have checked in since the last look. */
  onCheckedIn: (entries: readonly CheckedIn[]) => void;
}

/** The scene comes to rest before anything opens over it. Below another one it waits. */
const REST = 3000;

/** One look after the other: two at once would open an award twice. */
let lastLook: Promise<void> = Promise.resolve();

/** Looks for what has come for the user since the last look, and opens it. Shows nothing itself. */
export function Arrivals({ visit, ...props }: Props) {
  const onRecord = useEffectEvent(props.onRecord);
  const onCheckedIn = useEffectEvent(props.onCheckedIn);
  const isOnTop = useIsOnTop();
  const [looked, lookFor] = useState(0);
  useEffect(() => {
    if (visit === looked || !isOnTop) return undefined;
    const timer = setTimeout(lookFor, REST, visit);
    return () => clearTimeout(timer);
  }, [visit, looked, isOnTop]);
  useEffect(() => {
    if (looked === 0) return undefined;
    let wanted = true;
    lastLook = lastLook
      .then(() =>
        checkReceiveCoinOrGem(() => wanted, {
          onRecord: (record) => onRecord(record),
          onCheckedIn: (entries) => onCheckedIn(entries),
          lookAgain: () => lookFor(0),
        }),
      )
      .catch((error: unknown) => console.warn('Not all that has arrived was found', error));
    return () => {
      wanted = false;
    };
  }, [looked]);
  return null;
}

interface Looking extends Omit<Props, 'visit'> {
  /** As soon as the scene is on top again. */
  lookAgain: () => void;
}

async function checkReceiveCoinOrGem(isWanted: () => boolean, scene: Looking): Promise<void> {
  const email = currentUser()?.email;
  if (!email || !isWanted()) return;
  void store.dispatch(initApprovalRedeem(email));
  const [arrivals, record] = await Promise.all([findArrivals(email), readUser(email).catch(() => null)]);
  if (!isWanted()) return;
  const mustAgree = record?.policy === false;
  if (mustAgree && !isOpen('loginpolicy')) open('loginpolicy');
  if (record && !mustAgree) scene.onRecord(record);
  const haveOpened = await openArrivals(arrivals, isWanted);
  if (!isWanted()) return;
  if (!haveOpened) return scene.lookAgain();
  // An award for several people is enough for one look.
  if (!record || mustAgree || arrivals.some(({ shared }) => shared)) return;
  const entries = await readCheckIns(record);
  if (isWanted() && entries.length > 0) scene.onCheckedIn(entries);
}

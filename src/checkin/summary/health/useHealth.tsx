import { useEffect, useState } from 'react';
import { useRecord } from '#/shared/reading';
import { currentUser, useUser } from '#/shared/user';
import { ConnectHealth } from './ConnectHealth';
import { HealthConnected } from './HealthConnected';
import { dayBeforeWeek, type HealthDays } from './healthDays';
import { readHealthDays } from './records';
import { connectHealth, type Synced, syncHealth } from './sync';

/** Runs `sync`. Resolves to undefined if the data cannot be read. */
async function read(sync: typeof syncHealth): Promise<Synced | undefined> {
  const user = currentUser();
  try {
    return user && (await sync(user));
  } catch (error) {
    console.warn('The health data was not read', error);
    return undefined;
  }
}

/**
 * Returns the week's steps and sleep, and the open dialog about them.
 * Syncs at each visit if the user has connected the health data.
 */
export function useHealth() {
  const user = useUser();
  const isConnected = user?.get_googlefit2 === 'Y';
  const [since] = useState(() => dayBeforeWeek(new Date()));
  const stored = useRecord(readHealthDays, user?.email, since).record;
  const [synced, setSynced] = useState<Synced>();
  const [asks, setAsks] = useState(false);
  useEffect(() => {
    if (currentUser()?.get_googlefit2 === 'Y') void read(syncHealth).then(setSynced);
  }, []);

  const allow = () => {
    setAsks(false);
    void read(connectHealth).then(setSynced);
  };
  const days: HealthDays = synced?.days ?? stored ?? {};
  const dialog = asks ? (
    <ConnectHealth onAllow={allow} onClose={() => setAsks(false)} />
  ) : synced?.lacksSleep ? (
    <HealthConnected onClose={() => setSynced({ ...synced, lacksSleep: false })} />
  ) : null;
  return { days, isConnected, dialog, openConnectHealthModal: () => setAsks(true) };
}

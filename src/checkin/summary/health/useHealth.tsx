import { useEffect, useState } from 'react';
import { useRecord } from '#/shared/reading';
import { currentUser, useUser } from '#/shared/user';
import { ConnectHealth } from './ConnectHealth';
import { HealthConnected } from './HealthConnected';
import { dayBeforeWeek, type HealthDays } from './healthDays';
import { readHealthDays } from './records';
import { connectHealth, type Synced, syncHealth } from './sync';

/** What the phone knows by now; nothing where it cannot be read. */
async function read(sync: typeof syncHealth): Promise<Synced | undefined> {
  const user = currentUser();
  try {
    return user && (await sync(user));
  } catch (error) {
    console.warn('The health data was not read', error);
    return undefined;
  }
}

/** The week's steps and sleep, and what asks about them. Whoever has connected the phone brings them up to date with each visit. */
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

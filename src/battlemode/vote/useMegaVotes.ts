import { useRef, useState } from 'react';
import { MEGA_VOTES } from '#/shared/battle/records';
import { inBackground } from '#/shared/inBackground';
import { useRecord } from '#/shared/reading';
import { currentUser } from '#/shared/user';
import { spend } from '#/shared/user/balances';
import { readMegaVotes, requestRefill } from '../records';

const PRICE = 1;

/** The user's mega votes for a mission; undefined until the cloud has told how many there are. */
export function useMegaVotes(mission: string) {
  const { record } = useRecord(readMegaVotes, currentUser()?.email);
  const [changed, setChanged] = useState(0);
  const lastUse = useRef(Promise.resolve());
  const stock = record === undefined ? undefined : Math.max(0, record + changed);
  return {
    stock,
    /** One belongs to a vote that is on its way. It comes back if the cloud refuses that. */
    use(arrival: Promise<void>): void {
      if (!stock) return;
      setChanged((change) => change - 1);
      const told = arrival.catch((error: unknown) => {
        setChanged((change) => change + 1);
        throw error;
      });
      lastUse.current = told;
      inBackground(told, 'A mega vote was not counted');
    },
    async refill(): Promise<void> {
      const user = currentUser();
      if (!user || stock !== 0) return;
      const giveBack = spend('coin', PRICE);
      setChanged((change) => change + MEGA_VOTES);
      // Nothing is sold before the cloud knows that the last one is gone.
      try {
        await lastUse.current;
        await requestRefill(user, mission);
      } catch (error) {
        giveBack();
        setChanged((change) => change - MEGA_VOTES);
        throw error;
      }
    },
  };
}

import { whenOnline } from '#/shared/device/connection';
import { onOtherReader } from '#/shared/reading/reader';
import type { Fate } from './ledger';
import { pause, revive } from './line';

const SHORTEST_WAIT = 3000;
const LONGEST_WAIT = 60_000;

/** Another one with each change of the user. */
let current = {};
onOtherReader(() => void (current = {}));

/** Tries until the cloud has answered, however long that takes. Undefined when its user has signed out before. */
export async function untilAnswered(attempt: () => Promise<Fate>): Promise<Fate | undefined> {
  const session = current;
  const isOver = () => session !== current;
  for (let wait = SHORTEST_WAIT; !isOver(); wait = Math.min(2 * wait, LONGEST_WAIT)) {
    const next = Date.now() + wait;
    try {
      const fate = await attempt();
      revive();
      return fate;
    } catch (error) {
      console.warn('Something waits for the cloud', error);
      await pause(next - Date.now());
      await whenOnline();
    }
  }
  return undefined;
}

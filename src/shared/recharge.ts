import { inBackground } from '#/shared/inBackground';
import { followValue } from '#/shared/records/database';
import { isUnderWay, once } from '#/shared/records/ledger';
import { sendOnce } from '#/shared/records/orders';
import { updateRequest, userPath } from '#/shared/records/user';
import { inTime } from '#/shared/within';

interface PowerUp {
  /** Its counter in the user's record. */
  counter: string;
  /** What that says when the power-up can be used. */
  full: number;
}

/** Seconds in which a back end fills what it was asked to. After them it has refused, or looks for requests only now and then. */
const TO_FILL = 20;

const nameOf = ({ counter }: PowerUp): string => `filling/${counter}`;

async function untilFull(email: string, { counter, full }: PowerUp): Promise<void> {
  let stop = () => {};
  const told = new Promise<void>((resolve) => {
    stop = followValue<number>(userPath(email, 'powerup', counter), (days) => days === full && resolve());
  });
  await inTime(TO_FILL, told);
  stop();
}

/** Asks the back end to fill a power-up for the user's coins. Ends once that has been asked, and fails where it never will be. */
export async function recharge(email: string, powerUp: PowerUp): Promise<void> {
  const { counter } = powerUp;
  const request = sendOnce({
    kind: 'recharge',
    about: counter,
    values: (key) => updateRequest(email, key, `recharge${counter}`, {}),
  });
  const filling = once(nameOf(powerUp), async () => {
    if ((await request) === 'done') await untilFull(email, powerUp);
  });
  inBackground(filling, 'A power-up was not filled');
  if ((await request) !== 'done') throw new Error('The recharge was refused');
}

/** Whether coins are filling a power-up, though the user's record may not tell yet. */
export const isFilling = (powerUp: PowerUp): boolean => isUnderWay(nameOf(powerUp));

import { inBackground } from '#/shared/inBackground';
import { OptimisticUpdates } from '#/shared/reading';
import { markRequestedAt } from '#/shared/reading/requestedAt';
import { onUserChange } from '#/shared/reading/userChange';
import { waitForRetry } from '#/shared/records/cloudConnection';
import { sendOnce } from '#/shared/records/durableWrites';
import { isInFlight, joinOrSend, readPendingWrites } from '#/shared/records/pendingWrites';
import { readValue, type Stored, watchValue } from '#/shared/records/realtimeDatabase';
import { updateRequestValues, userPath } from '#/shared/records/user';
import { withTimeout } from '#/shared/timeout';

/** The counter of each coin power-up in the user's record when it's fully charged. */
export const fullCharge = { threecoins: 7, fivecoins: 14 } as const;

/** The coin power-ups by their counters in the user's record. */
export type Counter = keyof typeof fullCharge;

/** Managers have a third power-up, for reviews. */
export type PowerUpRecord = Partial<Record<Counter | 'onegem', number>>;

/**
 * Seconds in which a back end usually handles a recharge. Thanks that are sent later could fail because the power-up is
 * still empty.
 */
const TO_FILL = 20;
/**
 * Seconds to wait for a back end. Some handle requests once a minute: a user who sees the old charge until then would
 * pay or thank twice.
 */
const TO_HANDLE = 90;
/** Milliseconds between two checks whether a write is still pending. */
const PAUSE = 1000;

/** Optimistic charges after the user's thanks and recharges, by the user's e-mail address. */
export const changedPowerUps = new OptimisticUpdates<PowerUpRecord>();

/** The pending writes that `changedPowerUps` shows, by name. */
const shown = new Set<string>();
onUserChange(() => shown.clear());

async function untilCharge(email: string, counter: Counter, seconds: number, isReached: (days: unknown) => boolean) {
  let stop = () => {};
  const reached = new Promise<void>((resolve) => {
    stop = watchValue<number>(userPath(email, 'powerup', counter), (days) => isReached(days) && resolve());
  });
  await withTimeout(seconds, () => reached).finally(() => stop());
}

/**
 * Shows the charge that a request leaves until the back end has handled it. `name` is that of its pending write, `arrival`
 * rejects if it is refused.
 */
export function showCharge(
  email: string,
  name: string,
  counter: Counter,
  days: number,
  arrival: Promise<unknown>,
): void {
  if (shown.has(name)) return;
  shown.add(name);
  const isFull = (charge: unknown) => charge === fullCharge[counter];
  const isHandled = (charge: unknown) => isFull(charge) === isFull(days);
  const change = (record: PowerUpRecord) => (isHandled(record[counter]) ? record : { ...record, [counter]: days });
  const handled = changedPowerUps.change(email, change, async () => {
    await arrival;
    await untilCharge(email, counter, TO_HANDLE, isHandled);
  });
  inBackground(
    handled.finally(() => shown.delete(name)),
    'A power-up is charged as before',
  );
}

const rechargeOf = (counter: Counter): string => `recharge${counter}`;

async function untilSent(name: string): Promise<void> {
  while (name in (await readPendingWrites())) await waitForRetry(PAUSE);
}

/** Returns the fields of a request that was built with `updateRequestValues`. */
const fieldsOf = (values: Stored): Stored =>
  Object.fromEntries(Object.entries(values).map(([path, value]) => [path.split('/').slice(2).join('/'), value]));

/** Shows the pending requests from before a restart, or from another tab, too. */
export async function showPendingCharges(email: string): Promise<void> {
  for (const [name, write] of Object.entries(await readPendingWrites())) {
    const request = 'values' in write ? fieldsOf(write.values) : {};
    for (const counter of Object.keys(fullCharge) as Counter[]) {
      if (request.update === counter) showCharge(email, name, counter, request[`powerup/${counter}`], untilSent(name));
      if (request.update === rechargeOf(counter))
        showCharge(email, name, counter, fullCharge[counter], untilSent(name));
    }
  }
}

/** Reads the charges: `stored` in the user's record, `latest` as pending thanks and recharges leave them. */
export async function readPowerUps(email: string): Promise<{ stored: PowerUpRecord; latest: PowerUpRecord }> {
  await showPendingCharges(email);
  const stored = (await readValue<PowerUpRecord>(userPath(email, 'powerup'))) ?? {};
  markRequestedAt(stored, Date.now());
  return { stored, latest: changedPowerUps.apply(email, stored) };
}

const fillingOf = (counter: Counter): string => `filling/${counter}`;

/** Asks the back end to fill a power-up for the user's coins. Resolves when the request has arrived, rejects if it is refused. */
export function recharge(email: string, counter: Counter): Promise<void> {
  const full = fullCharge[counter];
  const send = async () => {
    const values = (key: string) => updateRequestValues(email, key, rechargeOf(counter), {});
    const result = await sendOnce({ kind: 'recharge', about: counter, values });
    if (result !== 'done') throw new Error('The recharge was refused');
  };
  const arrival = send();
  const filling = joinOrSend(fillingOf(counter), async () => {
    await arrival;
    await untilCharge(email, counter, TO_FILL, (days) => days === full);
  });
  inBackground(filling, 'A power-up was not filled');
  showCharge(email, `recharge/${counter}`, counter, full, arrival);
  return arrival;
}

/** Whether the back end may still be filling a power-up, though the user's record does not show it. */
export const isFilling = (counter: Counter): boolean => isInFlight(fillingOf(counter));

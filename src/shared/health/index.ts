import { readConfig, saveConfig } from '#/app/models/config';
import { health } from '#/shared/device/health';
import { addDays, dayjs, deviceDay } from '#/shared/time';
import { currentUser } from '#/shared/user';
import type { HealthDays } from './days';

export type { HealthDays } from './days';

/** Returns the first day that the running track reads: the stored one, but not more than three days ago. */
export function trackStart(now = new Date()): string {
  const stored = readConfig('healthStart')?.valuestring || deviceDay(now);
  const oldest = addDays(now, -3);
  const start = stored > oldest ? stored : oldest;
  saveConfig('healthStart', { valuestring: start });
  return start;
}

/** Reads health data from the start of a day. Calls back only if that succeeds. */
async function read<R>(startOf: () => string | Date | undefined, callback: (days: HealthDays) => R): Promise<void> {
  try {
    if (!(await health.isAllowed())) return;
    const start = startOf();
    if (start) callback(await health.days(dayjs(start).startOf('day').toDate(), new Date()));
  } catch (error) {
    console.warn('error initializing Healthkit: ', error);
  }
}

type Told<R> = (result: R) => void;
type Today = Pick<HealthDays, 'activityList'>;

/**
 * Reads the walked distance of every day since `startdate`. No screen uses it, but it is one of the agreed shared
 * functions.
 */
export const AppleHelthReader = ({
  startdate,
  callbackFunc,
}: {
  startdate: string | Date;
  callbackFunc?: Told<HealthDays>;
}) =>
  void read(
    () => startdate,
    (days) => callbackFunc?.(days),
  );

/** Reads the days that the running track does not have yet, if the user lets it read health data. */
export const GoogleFitReader = ({ callbackFunc }: { callbackFunc?: Told<HealthDays> }) =>
  void read(
    () => (currentUser()?.get_googlefit === 'Y' ? trackStart() : undefined),
    (days) => callbackFunc?.(days),
  );

export const AppleHelthReaderToday = (callbackFunc?: Told<Today>) =>
  void read(
    () => new Date(),
    ({ activityList }) => callbackFunc?.({ activityList }),
  );

/** Both names read the health store that the device has. */
export const GoogleFitReaderToday = AppleHelthReaderToday;

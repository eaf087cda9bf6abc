import { readConfig, saveConfig } from '#/app/models/config';
import { health } from '#/shared/device/health';
import { addDays, dayjs, deviceDay } from '#/shared/time';
import { currentUser } from '#/shared/user';
import type { HealthDays } from './days';

export type { HealthDays } from './days';

/** The day from which the running track reads: the one it keeps, brought forward to three days ago. */
export function trackStart(now = new Date()): string {
  const kept = readConfig('healthStart')?.valuestring || deviceDay(now);
  const oldest = addDays(now, -3);
  const start = kept > oldest ? kept : oldest;
  saveConfig('healthStart', { valuestring: start });
  return start;
}

/** Reads from the midnight of a day. Only a reading that succeeded calls back. */
async function read<R>(startOf: () => string | Date | undefined, tell: (days: HealthDays) => R): Promise<void> {
  try {
    if (!(await health.isAllowed())) return;
    const start = startOf();
    if (start) tell(await health.days(dayjs(start).startOf('day').toDate(), new Date()));
  } catch (error) {
    console.warn('error initializing Healthkit: ', error);
  }
}

type Told<R> = (result: R) => void;
type Today = Pick<HealthDays, 'activityList'>;

/** No screen uses it, but it is one of the agreed shared functions. The walked distance of every day from a given one on. */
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

/** What the running track has not seen yet, while the user lets it read health data. */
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

/** Both read whichever health store the device has. */
export const GoogleFitReaderToday = AppleHelthReaderToday;

import type { Steps } from '#/shared/device/health';
import { type Doze, nights } from '#/shared/health/days';
import { addDays, deviceDay, mondayOf } from '#/shared/time';

/** Steps and sleep of one day. `sleep` is in minutes. */
export interface HealthDay {
  steps: number;
  sleep: number;
}

/** By date on the device, "2026-03-04". */
export type HealthDays = Readonly<Record<string, HealthDay | undefined>>;

/** Data from Apple Health or Google Fit. A part that could not be read is undefined. */
interface HealthReadings {
  /** Samples of the last 24 hours. */
  latestSteps: readonly Steps[];
  steps?: readonly Steps[];
  sleep?: readonly Doze[];
}

/** The Sunday before this week. Sleep is read from its evening on, because the night to Monday begins there. */
export const dayBeforeWeek = (now: Date): string => addDays(mondayOf(now), -1);

function sums<T>(entries: readonly T[], dayOf: (entry: T) => Date, amountOf: (entry: T) => number) {
  const days: Record<string, number> = {};
  for (const entry of entries) {
    const day = deviceDay(dayOf(entry));
    days[day] = (days[day] ?? 0) + amountOf(entry);
  }
  return Object.entries(days).map(([day, amount]) => [day, Math.floor(amount)] as const);
}

const stepsOf = (steps: readonly Steps[]) =>
  sums(
    steps,
    ({ startDate }) => startDate,
    ({ value }) => value,
  );

/**
 * Returns the days that the new readings change, merged with their stored values. Steps of earlier days stay as they
 * were first stored; those of today are the sum of the last 24 hours.
 */
export function changedDays(known: HealthDays, readings: HealthReadings, now: Date): Record<string, HealthDay> {
  const changed: Record<string, HealthDay> = {};
  const dayOf = (day: string): HealthDay => changed[day] ?? known[day] ?? { steps: 0, sleep: 0 };
  const today = deviceDay(now);
  if (readings.latestSteps.length) {
    const steps = stepsOf(readings.latestSteps).reduce((sum, [, value]) => sum + value, 0);
    changed[today] = { ...dayOf(today), steps };
  }
  for (const [day, steps] of stepsOf(readings.steps ?? [])) {
    if (steps > 0 && !dayOf(day).steps) changed[day] = { ...dayOf(day), steps };
  }
  const slept = sums(
    nights(readings.sleep ?? []),
    ({ endDate }) => endDate,
    ({ minutes }) => minutes,
  );
  for (const [day, sleep] of slept) {
    const before = dayOf(day);
    // Only the last hours of this day were read, so a longer stored sleep is kept.
    const isCutOff = day === dayBeforeWeek(now);
    changed[day] = { ...before, sleep: isCutOff ? Math.max(before.sleep, sleep) : sleep };
  }
  return changed;
}

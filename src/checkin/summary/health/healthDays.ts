import type { Steps } from '#/shared/device/health';
import { type Doze, nights } from '#/shared/health/days';
import { addDays, deviceDay, mondayOf } from '#/shared/time';

/** What somebody walked and slept on a day; `sleep` in minutes. */
export interface HealthDay {
  steps: number;
  sleep: number;
}

/** By the phone's day. */
export type HealthDays = Readonly<Record<string, HealthDay | undefined>>;

/** What the phone's health store has told; a part that could not be read is missing. */
interface HealthReadings {
  /** Of the last 24 hours. */
  latestSteps: readonly Steps[];
  steps?: readonly Steps[];
  sleep?: readonly Doze[];
}

/** An evening's sleep before the week still belongs to its own Sunday. */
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
 * The days that a reading changes, complete with what was known of them. A day keeps the steps it has; only today's go
 * on growing, and count the last 24 hours.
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
    // Most of that day's sleep lies before what was read.
    const isCutOff = day === dayBeforeWeek(now);
    changed[day] = { ...before, sleep: isCutOff ? Math.max(before.sleep, sleep) : sleep };
  }
  return changed;
}

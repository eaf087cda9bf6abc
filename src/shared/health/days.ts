import { dayjs } from '#/shared/time';

/** Walked and run metres, by the device's day ("YYYY-MM-DD"). */
export interface HealthDays {
  activityList: Record<string, { distance: number }>;
  /** Metres by the time at which a stretch ended ("YYYY-MM-DD HH:mm:ss"). */
  activityListTime: Record<string, Record<string, number>>;
  activityListAll: Record<string, object[]>;
}

type Instant = string | Date;

/** A day's total from Apple's health store. */
interface DailyDistance {
  startDate: Instant;
  value: number;
}

/** A single recorded distance, with the device or app that has recorded it. */
export interface Stretch {
  start: Instant;
  end: Instant;
  quantity: number;
  sourceId: string;
  /** Measured, not typed in by hand. */
  tracked: boolean;
}

/** A day's total from Android's health store. */
export interface DistanceSample {
  startDate: Instant;
  endDate: Instant;
  distance?: number;
}

/** Minutes east of UTC; without it the device's own zone. */
type Zone = number | undefined;

const DAY = 'YYYY-MM-DD';
const TIME = 'YYYY-MM-DD HH:mm:ss';

const local = (instant: Instant, zone: Zone) => (zone === undefined ? dayjs(instant) : dayjs(instant).utcOffset(zone));

/** Returns the date of a distance by its end. What ends at midnight belongs to the day before. */
const dayOfEnd = (end: Instant, zone: Zone) => local(end, zone).subtract(1, 'millisecond').format(DAY);

/** Returns the start and end of every calendar day between two moments, which cut off the first and the last day. */
export function daysBetween(from: Date, to: Date): (readonly [start: Date, end: Date])[] {
  const days: (readonly [Date, Date])[] = [];
  for (let day = dayjs(from).startOf('day'); day.isBefore(to); day = day.add(1, 'day')) {
    const [start, end] = [Math.max(from.getTime(), day.valueOf()), Math.min(to.getTime(), day.add(1, 'day').valueOf())];
    days.push([new Date(start), new Date(end)]);
  }
  return days;
}

/** A recorded part of a night's sleep. */
export interface Doze {
  startDate: Date;
  endDate: Date;
}

/** One sleep without a longer break. */
interface Sleep extends Doze {
  /** Minutes asleep, without the short breaks. */
  minutes: number;
}

const SHORT_BREAK = 60 * 60_000;

export const minutesBetween = (from: Date, to: Date) => (to.getTime() - from.getTime()) / 60_000;

/** Merges the recorded parts of a night, some of which overlap, into one sleep. */
export function nights(pieces: readonly Doze[]): Sleep[] {
  const whole: Sleep[] = [];
  for (const { startDate, endDate } of pieces.toSorted((a, b) => a.startDate.getTime() - b.startDate.getTime())) {
    const last = whole.at(-1);
    if (!last || startDate.getTime() - last.endDate.getTime() > SHORT_BREAK) {
      whole.push({ startDate, endDate, minutes: minutesBetween(startDate, endDate) });
    } else if (endDate > last.endDate) {
      last.minutes += minutesBetween(startDate > last.endDate ? startDate : last.endDate, endDate);
      last.endDate = endDate;
    }
  }
  return whole;
}

const noDays = (): HealthDays => ({ activityList: {}, activityListTime: {}, activityListAll: {} });

/** Whether a phone or a watch has recorded it: other apps and manual entries have other ids. */
export const isPhoneOrWatch = (sourceId: string): boolean => sourceId.startsWith('com.apple.health');

/** Returns the days by what phone and watch have measured. Other apps record the same distance again. */
export function appleDays(daily: readonly DailyDistance[], stretches: readonly Stretch[], zone?: Zone): HealthDays {
  const days = noDays();
  for (const { startDate, value } of daily) {
    const day = local(startDate, zone).format(DAY);
    days.activityList[day] = { distance: value };
    days.activityListTime[day] ??= {};
    days.activityListAll[day] ??= [];
  }
  for (const stretch of stretches) {
    const day = dayOfEnd(stretch.end, zone);
    const [start, end] = [stretch.start, stretch.end].map((instant) => local(instant, zone).format(TIME)) as [
      string,
      string,
    ];
    (days.activityListAll[day] ??= []).push({ ...stretch, start, end });
    if (stretch.tracked && isPhoneOrWatch(stretch.sourceId)) {
      const times = (days.activityListTime[day] ??= {});
      times[end] = (times[end] ?? 0) + stretch.quantity;
    }
  }
  return days;
}

export function androidDays(samples: readonly DistanceSample[], zone?: Zone): HealthDays {
  const days = noDays();
  for (const sample of samples) {
    const day = dayOfEnd(sample.endDate, zone);
    const end = local(sample.endDate, zone).format(TIME);
    (days.activityListAll[day] ??= []).push({ ...sample, start: end, end });
    const total = (days.activityList[day] ??= { distance: 0 });
    const times = (days.activityListTime[day] ??= {});
    if (sample.distance === undefined) continue;
    total.distance += sample.distance;
    times[end] = sample.distance;
  }
  return days;
}

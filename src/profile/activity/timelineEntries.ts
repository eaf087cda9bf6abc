import { dayjs } from '#/shared/time';
import type { Activity } from './timeline';

/** An activity with its position on the timeline. */
export interface TimelineEntry {
  activity: Activity;
  /** "YYYY-MM-DD"; only set on the first activity of a day. */
  day?: string;
  isFirst: boolean;
  isLast: boolean;
}

const dayOf = (activity: Activity | undefined) => activity?.date?.slice(0, 10);

/** Prepares activities, sorted from the newest, for the timeline. */
export const timelineEntries = (activities: readonly Activity[]): TimelineEntry[] =>
  activities.map((activity, index) => {
    const day = dayOf(activity);
    return {
      activity,
      day: day === dayOf(activities[index - 1]) ? undefined : day,
      isFirst: index === 0,
      isLast: index === activities.length - 1,
    };
  });

/**
 * Returns the day and the year as two texts: "Mar 05" and "2024". Months are always in English, and today has no year.
 */
export const dayLabel = (day: string, name: string, today: string): readonly [day: string, year?: string] =>
  day === today ? [name] : [dayjs(day).format('MMM DD'), day.slice(0, 4)];

import { dayjs } from '#/shared/time';
import type { Activity } from './timeline';

/** An activity's place on the time line. */
export interface TimelineEntry {
  activity: Activity;
  /** Only the first activity of a day names it. */
  day?: string;
  isFirst: boolean;
  isLast: boolean;
}

const dayOf = (activity: Activity | undefined) => activity?.date?.slice(0, 10);

/** Puts activities, the newest first, on the time line. */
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

/** "Mar 05", "2024": the names of months are English in every language. Today has no year. */
export const dayLabel = (day: string, name: string, today: string): readonly [day: string, year?: string] =>
  day === today ? [name] : [dayjs(day).format('MMM DD'), day.slice(0, 4)];

import { Language } from '#/shared/language';

/** Flame beside the label: 0 standard, 1 for the first two weeks, 2 for a milestone. */
export type Flame = 0 | 1 | 2;

export interface Streak {
  streakLabel: string;
  streakJSON: Flame;
}

/** Days up to which a streak counts as new. */
const NEW_STREAK = 14;

/** Days since the user's record was created after which a new streak counts as a comeback. */
export const COMEBACK_AFTER = 20;

/** Puts the number of days before the message. Messages of the first two weeks already contain it. */
export const formatMessage = (message: string, count: number, dayWord: string): string =>
  count <= NEW_STREAK ? message : `${count} ${dayWord}! ${message}`;

/**
 * Returns label and flame for a streak of `count` days. `comeback`
 * chooses the texts for users who are not new to the company.
 */
export function getStreakLabel(count: number, language = 'en', comeback = false): Streak {
  const words = Language('', language);
  if (!words || !Number.isInteger(count) || count < 1) return { streakLabel: '', streakJSON: 0 };
  const { early, special, milestone, random } = words.messages;
  const say = (message: string | undefined, streakJSON: Flame): Streak => ({
    streakLabel: formatMessage(message ?? '', count, count === 1 ? words.day.singular : words.day.plural),
    streakJSON,
  });
  if (count <= NEW_STREAK) return say((comeback ? early.comeback : early.new)[count] ?? random[0], 1);
  if (special[count]) return say(special[count], 2);
  if (count % 100 === 0) return say(milestone.century, 2);
  if (count % 50 === 0) return say(milestone.halfCentury, 2);
  if (count % 10 === 0) return say(milestone.decade, 2);
  return say(random[Math.floor(Math.random() * random.length)], 0);
}

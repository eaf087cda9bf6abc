import { achievements } from './achievements';
import { type AnsweredDays, isPerfectWeek, participationOf } from './answeredDays';
import { daysPath } from './days';
import type { Cloud, Fields } from './feature';
import { raiseHouse } from './houseExperience';
import { holidaysOf } from './leave';
import { dayOf, timeOf, timezoneOf, userPath } from './records';

/** The app shows a notice when its flag appears, and asks for its removal then. */
export function earn(cloud: Cloud, user: Fields, notice: keyof typeof achievements): void {
  cloud.set(`${userPath(user.email)}/${notice}`, 1);
  raiseHouse(cloud, [user], achievements[notice]);
}

/**
 * Somebody has begun a day: for their streak, their house and the company's figures. An answer that has waited on a phone
 * counts for its own day, and the figures as of today.
 */
export function checkedIn(cloud: Cloud, user: Fields, day: string, at?: Date): void {
  const stamp = { date: timeOf(cloud, user, at), timezone: timezoneOf(cloud, user) };
  cloud.push(`checkin/${day}/${user.company}`, { email: user.email, ...stamp });
  raiseHouse(cloud, [user], achievements.checkin);
  const before = cloud.get<AnsweredDays>(`${daysPath(user.email)}/answered`) ?? {};
  const answered: AnsweredDays = { ...before, [day]: true };
  cloud.set(`${daysPath(user.email)}/answered`, answered);
  const isHoliday = holidaysOf(cloud, user);
  cloud.update(userPath(user.email), participationOf(answered, dayOf(cloud, user), isHoliday));
  const alldays = cloud.get<boolean>(`company/${user.company}/alldays`) === true;
  if (isPerfectWeek(answered, day, alldays, isHoliday) && !isPerfectWeek(before, day, alldays, isHoliday))
    earn(cloud, user, 'perfect_week_streak');
}

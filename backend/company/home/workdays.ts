import { isWeekend, shiftDay } from '../calendar';
import { checkedIn } from '../checkedIn';
import { eventsBetween } from '../chronicle';
import { companies } from '../companies';
import type { Cloud, Feature } from '../feature';
import { holidaysOf } from '../leave';
import { colleagues, isPlayed, type Person } from '../people';
import { Random } from '../random';
import { recognise } from '../recognise';
import { dayOf, timeOf, userOf } from '../records';
import { congratulate } from './feed';

/** Up to when the colleagues have lived. */
const livedUntil = 'demo_company/lived';

/** A demo that was left alone for longer has been on holiday. */
const LONGEST = 14 * 86_400_000;

/** When somebody checks in on a working day; now and then somebody doesn't. */
function arrivalOf({ email }: Person, day: string): string | undefined {
  const random = new Random(`${email} on ${day}`);
  if (isWeekend(day) || !random.chance(0.75)) return undefined;
  return `${day} ${String(random.between(7, 10)).padStart(2, '0')}:${random.between(10, 59)}:${random.between(10, 59)}`;
}

function arrive(cloud: Cloud, from: Date, to: Date): void {
  for (const person of colleagues.filter((one) => !isPlayed(one))) {
    const user = userOf(cloud, person.email);
    if (!user) continue;
    const isHoliday = holidaysOf(cloud, user);
    const [since, now] = [timeOf(cloud, user, from), timeOf(cloud, user, to)];
    for (let day = since.slice(0, 10); day <= dayOf(cloud, user); day = shiftDay(day, 1)) {
      const arrival = arrivalOf(person, day);
      const at = arrival && new Date(from.getTime() + Date.parse(`${arrival}Z`) - Date.parse(`${since}Z`));
      if (at && !isHoliday(day) && arrival > since && arrival <= now) checkedIn(cloud, user, day, at);
    }
  }
}

/** Nobody is interrupted: what came meanwhile stands on the feed and in the balance. */
function thankEachOther(cloud: Cloud, from: Date, to: Date): void {
  for (const event of eventsBetween(from, to)) {
    if (event.kind === 'birthday')
      congratulate(
        cloud,
        event.people.flatMap(({ email }) => userOf(cloud, email) ?? []),
        event.at,
      );
    if (event.kind !== 'thanked') continue;
    const { giver, receiver, value, ...thanks } = event;
    const [thankful, thanked] = [userOf(cloud, giver.email), userOf(cloud, receiver.email)];
    const values = value ? [companies.demo?.hashtag[value]] : [];
    if (thankful && thanked) recognise(cloud, { ...thanks, giver: thankful, receiver: thanked, values, opened: true });
  }
}

/** The company goes on after its first day: people arrive in the morning, thank each other and have birthdays. */
export const workdays: Feature = {
  name: 'workdays',
  reactions(on) {
    on.onMinute((cloud) => {
      if (!cloud.get('company/demo')) return;
      const now = cloud.now();
      const lived = cloud.get<string>(livedUntil);
      cloud.set(livedUntil, now.toISOString());
      if (!lived) return;
      const from = new Date(Math.max(Date.parse(lived), now.getTime() - LONGEST));
      arrive(cloud, from, now);
      thankEachOther(cloud, from, now);
    });
  },
};

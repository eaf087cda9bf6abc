import type { Feature } from '../feature';
import { colleagues } from '../people';
import { Random } from '../random';
import { dayOf, timeOf } from '../records';

/** The demo's own people check in themselves. */
const isPlayed = (email: string): boolean => /^(employee|newcomer|manager|admin|thai)@/.test(email);

/** Who has checked in this morning, before anybody opened the demo. */
export const morning: Feature = {
  name: 'morning',
  seed(cloud) {
    const random = new Random(cloud.now().toISOString().slice(0, 10));
    for (const person of colleagues.filter(({ email }) => !isPlayed(email))) {
      const day = dayOf(cloud, person);
      const date = `${day} ${String(random.between(7, 10)).padStart(2, '0')}:${random.between(10, 59)}:${random.between(10, 59)}`;
      if (random.chance(0.7) && date < timeOf(cloud, person))
        cloud.push(`checkin/${day}/${person.company}`, { email: person.email, date });
    }
  },
};

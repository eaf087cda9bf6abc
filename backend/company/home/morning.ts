import type { Feature } from '../feature';
import { colleagues, isPlayed } from '../people';
import { Random } from '../random';
import { dayOf, timeOf } from '../records';

/** Who has checked in this morning, before anybody opened the demo. */
export const morning: Feature = {
  name: 'morning',
  seed(cloud) {
    const random = new Random(cloud.now().toISOString().slice(0, 10));
    for (const person of colleagues.filter((it) => !isPlayed(it))) {
      const day = dayOf(cloud, person);
      const date = `${day} ${String(random.between(7, 10)).padStart(2, '0')}:${random.between(10, 59)}:${random.between(10, 59)}`;
      if (random.chance(0.7) && date < timeOf(cloud, person))
        cloud.push(`checkin/${day}/${person.company}`, { email: person.email, date });
    }
  },
};

import { shiftDay } from '../calendar';
import type { Feature } from '../feature';
import { colleagues } from '../people';
import { Random } from '../random';
import { dayOf, fullName } from '../records';
import { houses } from '../roster';

const MISSION = 'demo-mission';

/** The houses compete for the best picture of the month. */
export const mission: Feature = {
  name: 'mission',
  seed(cloud) {
    const random = new Random(MISSION);
    const today = dayOf(cloud, { company: 'demo' });
    const competing = [houses.leonos, houses.corvus, houses.delphinus];
    const votes = new Map<string, number>(competing.map((house) => [house, 0]));
    cloud.put(`mission_company/demo/mission/${MISSION}`, { mission_id: MISSION, company: 'demo', active: true });
    for (const [place, house] of competing.entries()) {
      for (const person of random.some(
        colleagues.filter((it) => it.house === house),
        2,
      )) {
        const entry = `mission_users/${MISSION}-${person.email}`;
        const sent = `${shiftDay(today, -random.between(4, 8))} 12:${random.between(10, 59)}:00`;
        cloud.put(entry, {
          company: 'demo',
          mission_id: MISSION,
          email: person.email,
          name: fullName(person),
          house,
          create_date: sent,
        });
        const voters = random.some(colleagues, 9 - 3 * place + random.between(0, 1));
        for (const { email } of voters)
          cloud.put(`${entry}/vote/${email}`, {
            email,
            createdate: `${shiftDay(today, -random.between(1, 3))} 15:00:00`,
          });
        votes.set(house, (votes.get(house) ?? 0) + voters.length);
      }
    }
    for (const [house, vote] of votes)
      cloud.put(`mission_house/${MISSION}-${house}`, {
        company: 'demo',
        mission_id: MISSION,
        active: true,
        house,
        vote,
      });
  },
};

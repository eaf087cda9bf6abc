import { userDay } from '../../../src/shared/time';
import { isWeekend, shiftDay } from '../calendar';
import { companies } from '../companies';
import type { Cloud, Fields } from '../feature';
import { colleagues } from '../people';
import { Random } from '../random';
import { fullName, numberOf, userPath } from '../records';
import type { Language } from '../roster';
import { gems, thanks } from './thanks';

const values = Object.values<Fields>(companies.demo?.hashtag ?? {});
const reactions = ['congratulation', 'love', 'celebrate', 'thank you'];

function thanked(random: Random, date: string): Fields {
  const giver = random.pick(colleagues);
  const nearby = colleagues.filter((it) => it !== giver && (it.country === giver.country || it.team === giver.team));
  const report = colleagues.filter(({ boss }) => boss === giver.email);
  const gem = report.length > 0 && random.chance(0.4);
  const receiver = gem ? random.pick(report) : random.pick(nearby);
  const value = random.pick(values);
  const fans = random.some(colleagues, random.pick([0, 0, 1, 2, 4]));
  return {
    type: gem ? 'gem' : 'coin',
    point: gem ? 1 : random.between(1, 3),
    reason: random.pick((gem ? gems : thanks)[giver.language as Language]),
    company: 'demo',
    date,
    actpage: 'show',
    status: 'Y',
    sender_email: giver.email,
    send_anony_name: fullName(giver),
    send_to_email: receiver.email,
    send_to_name: fullName(receiver),
    ...(!gem && {
      hashtag: [value.name],
      hashtags: [{ name: value.name, name_th: value.name_th, names: value.names }],
    }),
    congratulations: fans.map(({ email, firstname }) => ({ email, firstname, type: random.pick(reactions) })),
  };
}

/** Three months of thanks on the company's feed, none on weekends. */
export function feed(cloud: Cloud): void {
  const random = new Random('feed');
  const given: Record<string, number> = {};
  const today = userDay(companies.demo?.timezone, cloud.now());
  for (let ago = 90; ago > 0; ago--) {
    const day = shiftDay(today, -ago);
    if (isWeekend(day)) continue;
    for (let count = random.between(1, 5); count > 0; count--) {
      const time = `${String(random.between(9, 17)).padStart(2, '0')}:${random.between(10, 59)}:${random.between(10, 59)}`;
      const card = thanked(random, `${day} ${time}`);
      cloud.insert('here_point', card);
      given[card.sender_email] = numberOf(given[card.sender_email]) + 1;
    }
  }
  for (const [email, count] of Object.entries(given)) cloud.set(`${userPath(email)}/recog_count`, count);
}

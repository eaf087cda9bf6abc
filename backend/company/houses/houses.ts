import { weekStart } from '../calendar';
import { type CheckIn, chronicle } from '../chronicle';
import type { Cloud, Feature } from '../feature';
import { type Person, colleagues } from '../people';
import { houses as keys } from '../roster';
import { type Achievement, TOP_LEVEL, neededAt, raiseHouse } from './experience';

/** The ladder of levels that all houses of the demo company climb. */
const LADDER = 'demo';

/** Where each house stood when the chronicle begins. */
const houses = [
  { key: keys.delphinus, house_name: 'Delphinus', color: '#1d97f2', level: 4 },
  { key: keys.leonos, house_name: 'Leonos', color: '#ffbf1f', level: 4 },
  { key: keys.corvus, house_name: 'Corvus', color: '#ea183c', level: 3 },
];

/** What members do for their house, beside what they do for themselves. */
export const achievements = {
  perfect_week_streak: {
    xp: 2,
    type: 'Check-in',
    description_en: 'A whole week of check-ins',
    description_th: 'เช็กอินครบทั้งสัปดาห์',
  },
  perfect_feedback: {
    xp: 2,
    type: 'Feedback',
    description_en: 'Feedback on every day of the week',
    description_th: 'ให้ฟีดแบ็กครบทุกวันในสัปดาห์',
  },
  super_feedback: {
    xp: 3,
    type: 'Super Feedback',
    description_en: 'Feedback written with care',
    description_th: 'ฟีดแบ็กที่เขียนอย่างตั้งใจ',
  },
} satisfies Record<string, Achievement>;

/** Everybody who wrote with care or missed no morning has helped, week by week. */
function climb(cloud: Cloud): void {
  const weeks = new Map<string, Map<Person, CheckIn[]>>();
  for (const checkIn of chronicle(cloud).checkIns) {
    const { day, person } = checkIn;
    const week = `${weekStart(day)} ${person.house}`;
    const members = weeks.get(week) ?? new Map<Person, CheckIn[]>();
    weeks.set(week, members.set(person, [...(members.get(person) ?? []), checkIn]));
  }
  for (const [, members] of [...weeks].sort(([a], [b]) => a.localeCompare(b))) {
    const own = [...members];
    const last = own.flatMap(([, checkIns]) => checkIns.map(({ day }) => day)).reduce((a, b) => (a > b ? a : b));
    const who = (helped: (checkIns: CheckIn[]) => boolean) =>
      own.filter(([, checkIns]) => helped(checkIns)).map(([person]) => person);
    const careful = who((checkIns) => checkIns.some(({ rating }) => rating > 4));
    raiseHouse(cloud, careful, achievements.super_feedback, new Date(`${last}T09:10:00Z`));
    const present = who((checkIns) => checkIns.length === 5);
    raiseHouse(cloud, present, achievements.perfect_week_streak, new Date(`${last}T09:30:00Z`));
  }
}

/** The three houses that compete, their members and what they have earned together. */
export const competition: Feature = {
  name: 'competition',
  seed(cloud) {
    for (let level = 1; level <= TOP_LEVEL; level++) cloud.set(`houses_xp/${LADDER}-${level}`, { xp: neededAt(level) });
    for (const { key, house_name, color, level } of houses) {
      const path = `houses/demo${key}`;
      const members = colleagues.filter(({ house }) => house === key);
      cloud.put(path, {
        company: 'demo',
        house: key,
        house_name,
        color,
        members: members.length,
        level,
        xp: 0,
        xp_want: neededAt(level),
        rang_id: LADDER,
      });
      for (const { email } of members) cloud.put(`${path}/members/${email}`, { email });
    }
    climb(cloud);
  },
};

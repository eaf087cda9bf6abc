import { eventsOf } from '../chronicle';
import { announceLevel } from '../checkin/prizeWheel';
import { companies } from '../companies';
import type { Cloud, Feature, Fields } from '../feature';
import { colleagues, type Person } from '../people';
import { skillLevels } from '../questions/skillLevels';
import { tellNews } from '../news';
import { Random } from '../random';
import { recognise } from '../recognise';
import { fullName, timeOf, userPath } from '../records';

const kinds = ['congratulation', 'love', 'celebrate', 'thank you', 'strength'];

/** Who was glad about it, the latest first, an hour or so later. */
function reactions(cloud: Cloud, random: Random, at: Date): Fields[] {
  const glad = random.some(colleagues, random.pick([0, 0, 1, 2, 4]));
  return glad.map((person, index) => ({
    email: person.email,
    firstname: person.firstname,
    lastname: person.lastname,
    type: random.pick(kinds),
    createdate: timeOf(cloud, person, new Date(Math.min(at.getTime() + (5 - index) * 900_000, cloud.now().getTime()))),
  }));
}

/** The news of the last months: thanks, new levels, birthdays and new colleagues. */
export const feed: Feature = {
  name: 'feed',
  seed(cloud) {
    const random = new Random('reactions');
    const records = new Map(colleagues.map((person) => [person, cloud.get(userPath(person.email)) ?? {}]));
    const userOf = (person: Person): Fields => records.get(person) ?? {};
    for (const { giver, receiver, value, waiting, ...thanks } of eventsOf(cloud, 'thanked')) {
      recognise(cloud, {
        ...thanks,
        giver: userOf(giver),
        receiver: userOf(receiver),
        values: value ? [companies.demo?.hashtag[value]] : [],
        opened: !waiting,
        card: { congratulations: reactions(cloud, random, thanks.at) },
      });
    }
    for (const { person, skill, level, prize, at } of eventsOf(cloud, 'leveledUp'))
      announceLevel(cloud, userOf(person), { powerskill: skill, point: skillLevels[level - 1], spin_type: prize }, at);
    for (const { people, at } of eventsOf(cloud, 'birthday')) {
      const users = people.map(userOf);
      const profileimage = users.map(({ email, profilepic_small: picture = '' }) => ({ email, picture }));
      const send_to_name = users.map(fullName).join(' and ');
      tellNews(cloud, users[0] ?? {}, { type: 'birthday', profileimage, send_to_name }, at);
    }
    for (const { person, at } of eventsOf(cloud, 'joined')) {
      const team = cloud.get<string>(`team/${person.team}/name`);
      tellNews(cloud, userOf(person), { type: 'welcome', reason: `to the ${team} team! 👋` }, at);
    }
  },
};

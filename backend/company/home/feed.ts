import { eventsOf } from '../chronicle';
import { announceLevel } from '../checkin/prizeWheel';
import { companies } from '../companies';
import type { Cloud, Feature, Fields } from '../feature';
import { colleagues, type Person } from '../people';
import { skillLevels } from '../questions/skillLevels';
import { Random } from '../random';
import { recognise } from '../recognise';
import { fullName, timeOf, userPath } from '../records';

/** News that nobody has to collect. */
function tell(cloud: Cloud, type: string, { person, at, ...card }: { person: Person; at: Date } & Fields): void {
  cloud.insert('here_point', {
    type,
    company: person.company,
    date: timeOf(cloud, person, at),
    actpage: 'show',
    send_to_email: person.email,
    send_to_name: fullName(person),
    ...card,
  });
}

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
    const users = new Map(colleagues.map((person) => [person, cloud.get(userPath(person.email)) ?? {}]));
    const userOf = (person: Person): Fields => users.get(person) ?? {};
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
      const profileimage = people.map((person) => ({
        email: person.email,
        picture: userOf(person).profilepic_small ?? '',
      }));
      const names = people.map(fullName).join(' and ');
      for (const person of people.slice(0, 1))
        tell(cloud, 'birthday', { person, at, profileimage, send_to_name: names });
    }
    for (const { person, at } of eventsOf(cloud, 'joined')) {
      const team = cloud.get<string>(`team/${person.team}/name`);
      tell(cloud, 'welcome', { person, at, reason: `to the ${team} team! 👋` });
    }
  },
};

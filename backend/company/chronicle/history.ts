import { isWeekend, shiftDay } from '../calendar';
import { daysPath } from '../questions/dailyQuestions';
import type { Cloud, Feature, Fields } from '../feature';
import { openThread } from '../questions/feedbackThreads';
import { feed } from './feed';
import { written, type Written } from './feedback';
import { colleagues, type Person } from '../people';
import { bank } from '../questions/bank';
import { checkInId } from '../questions/bank/fixed';
import { type AnsweredDays, participationOf } from '../questions/answeredDays';
import { dayFields } from '../questions/questionRecords';
import { skills } from '../questions/question';
import { Random } from '../random';
import { dayOf, userOf, userPath } from '../records';

/** Regular people and forgetful ones: each has answered on a share of the days. */
function participated(cloud: Cloud, person: Person): void {
  const random = new Random(`days of ${person.email}`);
  const today = dayOf(cloud, person);
  const habit = person.email === 'employee@demo.test' ? 0.95 : 0.5 + random.next() / 2;
  const answered: AnsweredDays = {};
  for (let ago = 45; ago > 0; ago--) {
    const day = shiftDay(today, -ago);
    if (!isWeekend(day) && random.chance(habit)) answered[day] = true;
  }
  cloud.set(`${daysPath(person.email)}/answered`, answered);
  cloud.update(userPath(person.email), { ...participationOf(answered, today), ...powerPoints(random, person) });
}

function powerPoints(random: Random, { monthsHere }: Person): Fields {
  const maps: Record<'power_tag' | 'power_tag12', Fields> = { power_tag: {}, power_tag12: {} };
  for (const skill of skills) {
    const answer = random.between(2, 2 + Math.min(monthsHere, 12));
    const point = answer * random.between(45, 95);
    const years = Math.max(1, monthsHere / 12);
    maps.power_tag12[skill] = { answer, point, point_total: answer * 100, rating: answer * random.between(2, 4) + 0.5 };
    maps.power_tag[skill] = { point: Math.round(point * years), point_total: Math.round(answer * 100 * years) };
  }
  return maps;
}

function questionAnswered(person: Fields, day: string, id: string, answer: Fields): Fields {
  const entry = bank.get(id);
  if (!entry) throw new Error(`The history answers an unknown question: ${id}`);
  return {
    quest_id: id,
    ...dayFields(entry.question, entry.category, ''),
    users: person.email,
    company: person.company,
    team: person.team,
    date: day,
    status: 'close',
    version: 'new',
    priority: 1,
    updated: `${day} 09:1${day.at(-1)}:00`,
    ...answer,
  };
}

/** The last two weeks of check-ins, for the people whom the demo signs in as. */
function checkedIn(cloud: Cloud, person: Person): void {
  const random = new Random(`moods of ${person.email}`);
  const today = dayOf(cloud, person);
  for (const day of Object.keys(cloud.get(`${daysPath(person.email)}/answered`) ?? {})) {
    if (day < shiftDay(today, -14)) continue;
    cloud.insert(
      'users_questions',
      questionAnswered(person, day, checkInId, { answer: random.pick([0, 0, 1, 1, 1, 2, 3]) }),
    );
  }
}

function wrote(
  cloud: Cloud,
  { author: email, daysAgo, question: id, answer, rating, effort, anonymous, reply }: Written,
): void {
  const author = userOf(cloud, email);
  if (!author) return;
  const day = shiftDay(dayOf(cloud, author), -daysAgo);
  const question = questionAnswered(author, day, id, {
    answer,
    effort,
    power_skill_rating: rating,
    send_anonymous: anonymous ? 1 : 0,
  });
  const thread = cloud.insert('users_questions', question);
  const [manager] = openThread(cloud, { id: thread, question, author, date: question.updated });
  if (!reply || !manager) return;

  const { firstname, lastname } = manager;
  const date = `${shiftDay(day, 1)} 10:05:00`;
  for (const { id: document, data } of cloud.documents('messages', { id: thread })) {
    const answers = [...data.answers, { user: manager.email, firstname, lastname, date, message: reply }];
    cloud.change(`messages/${document}`, { answers, replied: true, type: 'Y', updatedate: date });
  }
}

/** The manager's figures, as they would have grown with the threads above. */
function countThreads(cloud: Cloud): void {
  const manager = 'manager@demo.test';
  const received = written.length;
  const answered = written.filter(({ reply }) => reply).length;
  cloud.put(`insight_manager_users/${manager}`, {
    receive_feedback: received,
    read_feedback: answered,
    total_reply: answered,
    feedback: (100 * answered) / received,
  });
  cloud.update(userPath(manager), { badge_count: received - answered, badge_message: '1' });
}

export const history: Feature = {
  name: 'history',
  seed(cloud) {
    for (const person of colleagues) participated(cloud, person);
    for (const person of colleagues) if (/^(employee|thai|manager|admin)@/.test(person.email)) checkedIn(cloud, person);
    for (const feedback of written) wrote(cloud, feedback);
    countThreads(cloud);
    feed(cloud);
  },
};

import { shiftDay, weekStart } from '../calendar';
import type { Call, Cloud, Feature, Fields, Reply } from '../feature';
import { colleagues, isPlayed } from '../people';
import { Random } from '../random';
import { dayOf, fullName, numberOf, userOf } from '../records';
import { houses } from '../roster';

/** The same setting tells the app which key to send. */
const accessKey = () => process.env.EXPO_PUBLIC_RUNNING_TRACK_KEY || 'demo';

const teams: Record<string, { house_name: string; color: string }> = {
  [houses.delphinus]: { house_name: 'Delphinus', color: '#1d97f2' },
  [houses.leonos]: { house_name: 'Leonos', color: '#ffbf1f' },
  [houses.corvus]: { house_name: 'Corvus', color: '#ea183c' },
};

const RUNNERS = 9;

interface Runner {
  user: Fields;
  distance: number;
}

/** Everybody's metres in the chosen days, the longest way first. */
function ranked(cloud: Cloud, days: Fields[], chosen: (date: string) => boolean): Runner[] {
  const metres = new Map<string, number>();
  for (const { email, date, distance } of days) {
    if (chosen(date)) metres.set(email, (metres.get(email) ?? 0) + numberOf(distance));
  }
  return [...metres]
    .flatMap(([email, distance]) => {
      const user = userOf(cloud, email);
      return user ? [{ user, distance }] : [];
    })
    .sort((a, b) => b.distance - a.distance || a.user.email.localeCompare(b.user.email));
}

const listed = ({ user, distance }: Runner, index: number): Fields => ({
  email: user.email,
  name: fullName(user),
  distance,
  rank: index + 1,
  avatar_id: user.avatar_id ?? '1yP2yroWDMmWCCtpu6xu',
  booster_desc: 'No active boosters',
  color: teams[user.house]?.color ?? '',
  profilepic: user.profilepic ?? '',
});

function writeMonth(cloud: Cloud, company: string, month: string, runners: Runner[]): void {
  for (const [index, { user, distance }] of runners.entries()) {
    const record = { email: user.email, company, date: month, distance, no: index + 1, name: fullName(user) };
    cloud.put(`running_track_month/${user.email}-${month}`, record);
  }
  for (const [house, team] of Object.entries(teams)) {
    const path = `running_track_month_house/${company}${house}-${month}`;
    const members = runners.filter(({ user }) => user.house === house);
    const distance = members.reduce((sum, member) => sum + member.distance, 0);
    const known = cloud.document(path) ?? { distance_want: 500, xp_running_want: 20, house_image: '' };
    cloud.put(path, { ...known, ...team, company, date: month, house, distance });
  }
}

/** Everything is added up anew from the days, so that the same request twice changes nothing. */
function recompute(cloud: Cloud, runner: Fields, dates: string[]): void {
  const { company, email } = runner;
  const today = dayOf(cloud, runner);
  const days = cloud.documents('running_track_day', { company }).map(({ data }) => data);
  const month = today.slice(0, 7);
  const lists = {
    daily: ranked(cloud, days, (date) => date === today),
    weekly: ranked(cloud, days, (date) => date >= weekStart(today) && date <= today),
    monthly: ranked(cloud, days, (date) => date.startsWith(month)),
  };
  cloud.update(`running_track/${company}`, {
    daily: lists.daily.map(listed),
    weekly: lists.weekly.map(listed),
    monthly: lists.monthly.map(listed),
  });
  const week = lists.weekly.find(({ user }) => user.email === email);
  cloud.put(`running_track_week/${email}`, { email, company, distance: week?.distance ?? 0 });
  for (const changed of new Set([month, ...dates.map((date) => date.slice(0, 7))])) {
    writeMonth(
      cloud,
      company,
      changed,
      ranked(cloud, days, (date) => date.startsWith(changed)),
    );
  }
  const total = days.filter((day) => day.email === email).reduce((sum, { distance }) => sum + numberOf(distance), 0);
  if (cloud.document(`users_running/${email}`)) cloud.change(`users_running/${email}`, { distance: total });
}

function updateDistances({ cloud, headers, body }: Call): Reply {
  if (headers.access_key !== accessKey()) return { status: 403, json: { error: 'Wrong access key' } };
  const runner = userOf(cloud, body.email);
  if (!runner || runner.company !== body.company) return { status: 404, json: { error: 'No such runner' } };
  const dates: unknown[] = Array.isArray(body.dates) ? body.dates : [];
  recompute(
    cloud,
    runner,
    dates.filter((date) => typeof date === 'string').filter((date) => /^\d{4}-\d\d-\d\d$/.test(date)),
  );
  return { json: { updated: true } };
}

/** Some walk to work, and have all month. */
function seed(cloud: Cloud): void {
  const random = new Random('running track');
  const today = dayOf(cloud, { company: 'demo' });
  const runners = random.some(
    colleagues.filter((it) => !isPlayed(it)),
    RUNNERS,
  );
  for (const { email, company } of runners) {
    for (let date = `${today.slice(0, 7)}-01`; date <= today; date = shiftDay(date, 1)) {
      const distance = random.between(15, 70) * 100;
      cloud.put(`running_track_day/${email}-${date}`, { email, company, date, distance, distance_main: distance });
    }
  }
  const first = userOf(cloud, runners[0]?.email);
  if (first) recompute(cloud, first, []);
}

export const runningTrack: Feature = {
  name: 'runningTrack',
  seed,
  reactions(on) {
    on.onCall('POST', 'update_dist', updateDistances);
  },
};

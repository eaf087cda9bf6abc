import { userTime } from '#/shared/time';
import { participationOf } from '../answeredDays';
import { shiftDay } from '../calendar';
import { type Days, daysPath } from '../days';
import type { Cloud, Feature, Fields } from '../feature';
import { dayOf, emailKey, everybody, onceADay, replyFiguresPath, timezoneOf, userOf, userPath } from '../records';

const DAYS = 30;

/** How often something is done in a month by somebody at the middle level, and at the upper ones. */
const targets = { recognition: [2, 4], feedback: [6, 12], replies: [50, 80] } as const;

type Measure = keyof typeof targets;

/** The colour of a measure, and what still lacks for the next one. */
function levelOf(measure: Measure, reached: number): { color: string; missing: number } {
  const [yellow, green] = targets[measure];
  if (reached >= green) return { color: 'green', missing: 0 };
  return { color: reached >= yellow ? 'yellow' : 'red', missing: (reached >= yellow ? green : yellow) - reached };
}

function writtenSince(cloud: Cloud, { email }: Fields, since: string): number {
  const written = Object.entries(cloud.get<Days>(daysPath(email))?.written ?? {});
  return written.filter(([day]) => day >= since).reduce((sum, [, count]) => sum + count, 0);
}

/** Replies are counted in shares of what somebody has received: one of ten is ten percent. */
function repliesOf(cloud: Cloud, { email }: Fields): { color: string; missing: number } {
  const { receive_feedback: received = 0, feedback = 100 } = cloud.document(replyFiguresPath(email)) ?? {};
  const { color, missing } = levelOf('replies', feedback);
  return { color, missing: Math.ceil((missing * received) / 100) };
}

/** How much somebody thanks, says and answers, beside how often they check in. */
function measure(cloud: Cloud, user: Fields): void {
  const today = dayOf(cloud, user);
  // Whoever has never answered begins at the lowest level.
  if (user.engagement?.past30days?.star === undefined) cloud.update(userPath(user.email), participationOf({}, today));
  const since = shiftDay(today, -DAYS);
  const thanks = cloud.documents('here_point', { sender_email: user.email }).filter(({ data }) => data.date >= since);
  const figures = {
    recognition: levelOf('recognition', thanks.length),
    feedback: levelOf('feedback', writtenSince(cloud, user, since)),
    ...(user.powerup?.onegem && { replies: repliesOf(cloud, user) }),
  };
  const fields = Object.entries<ReturnType<typeof levelOf>>(figures).flatMap(([name, { color, missing }]) => [
    [`${name}_color`, color],
    [`${name}_next_level`, color === 'green' ? 0 : Math.max(1, missing)],
  ]);
  const known: Fields = user.engagement?.past30days ?? {};
  const changed = fields.filter(([name, value]) => known[String(name)] !== value);
  if (changed.length === 0) return;
  cloud.update(`${userPath(user.email)}/engagement/past30days`, Object.fromEntries(changed));
  cloud.set(`users_engagement/${emailKey(user.email)}`, { measured: userTime(timezoneOf(cloud, user), cloud.now()) });
}

/** Thanks of a month ago count no longer. */
const measureDaily = (cloud: Cloud): void =>
  onceADay(cloud, 'engagement_measured', everybody(cloud), (user) => measure(cloud, user));

export const engagement: Feature = {
  name: 'engagement',
  seed: measureDaily,
  reactions(on) {
    on.onMinute(measureDaily);
    on.onDocument('here_point/{id}', ({ cloud, before, after }) => {
      const giver = !before && userOf(cloud, after?.sender_email);
      if (giver) measure(cloud, giver);
    });
    on.onDocument('insight_manager_users/{email}', ({ cloud, params }) => {
      const manager = userOf(cloud, params.email);
      if (manager) measure(cloud, manager);
    });
    on.onValue('users/{key}', ({ cloud, before, after }) => {
      if (after?.email && before?.feedback_count !== after.feedback_count) measure(cloud, after);
    });
  },
};

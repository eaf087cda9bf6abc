import type { Answers, Feature, Fields } from '../feature';
import { isAnswered } from './award';
import { onClosed } from './closed';
import { skills } from './question';
import { numberOf, userPath } from '../records';

/** What a question adds to the points that one could have in its skill. */
const POSSIBLE = 80;

const isSkill = (tag: unknown) => skills.some((skill) => skill === tag);

function raised(user: Fields, map: 'power_tag' | 'power_tag12', tag: string, by: number): Fields {
  const skill = user[map]?.[tag] ?? {};
  const point = numberOf(skill.point) + by;
  return {
    [`${map}/${tag}/point`]: point,
    [`${map}/${tag}/point_total`]: Math.max(numberOf(skill.point_total) + POSSIBLE, point),
  };
}

const queued: Answers = {
  power_tag: ({ tag, point }, user) =>
    isSkill(tag)
      ? {
          ...raised(user, 'power_tag', tag, numberOf(point)),
          ...raised(user, 'power_tag12', tag, numberOf(point)),
          [`power_tag_month/${tag}`]: numberOf(user.power_tag_month?.[tag]) + numberOf(point),
        }
      : {},
};

export const powerSkills: Feature = {
  name: 'powerSkills',
  queued,
  seed(cloud) {
    const points = [250, 500, 1000, 1750, 2750, 4000, 5500, 7500, 10000, 13000];
    cloud.set(
      'powerskill',
      Object.fromEntries(points.map((point, index) => [`level_${index + 1}`, { level: index + 1, point }])),
    );
  },

  reactions(on) {
    onClosed(on, ({ cloud, question, user }) => {
      const { power_tag: tag, power_skill_rating: rating } = question;
      if (!isSkill(tag)) return;
      const year = `power_tag12/${tag}`;
      const skill = user.power_tag12?.[tag] ?? {};
      if (!isAnswered(question)) {
        // The app itself raises the total of all time.
        cloud.set(`${userPath(user.email)}/${year}/point_total`, numberOf(skill.point_total) + POSSIBLE);
      } else if (numberOf(rating) > 0) {
        cloud.update(userPath(user.email), {
          [`${year}/rating`]: numberOf(skill.rating) + numberOf(rating),
          [`${year}/answer`]: numberOf(skill.answer) + 1,
        });
      }
    });
  },
};

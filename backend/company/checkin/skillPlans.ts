import { escapeHtml } from '../../html';
import type { Cloud, Feature, Fields } from '../feature';
import { pictureAddress } from '../pictures';
import { timeOf, userOf } from '../records';
import { lessonsFor } from './skillLessons';

const TYPE = 'skill';
const picture = `spark_type/${TYPE}/image`;

const sameSkill = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

const hasPlan = (cloud: Cloud, email: string, skill: string): boolean =>
  cloud.documents('spark_class_ai', { email }).some(({ data }) => sameSkill(data.set_name ?? '', skill));

/** The summary hands out one lesson at a time: the oldest first, and those of one moment in the order of their ids. */
function writePlan(cloud: Cloud, user: Fields, skill: string, id: string, review_id?: string): void {
  const createdate = timeOf(cloud, user);
  // Lessons are shown as HTML, and the skill is what somebody typed.
  for (const [index, { title, body, nudge }] of lessonsFor(escapeHtml(skill), user.language).entries())
    cloud.put(`spark_class_ai/${id}-${index + 1}`, {
      id,
      review_id,
      set_name: skill,
      ai_type: 'Skill Learning',
      type: TYPE,
      img_spark_type: cloud.get<string>(picture) ?? '',
      email: user.email,
      firstname: user.firstname,
      title,
      body: `<p>${body}</p>`,
      nudge: `<p><b>${nudge}</b></p>`,
      status: false,
      createdate,
    });
}

/** Whoever wants to develop a skill gets a short learning plan for it, once. */
export const skillPlans: Feature = {
  name: 'skillPlans',
  seed(cloud) {
    cloud.set(picture, pictureAddress(cloud, 'images/yellow_star@2x.png', `${TYPE}-lesson.png`) ?? null);
  },
  reactions(on) {
    on.onDocument('develop_skills/{id}', ({ cloud, params: { id = '' }, after }) => {
      const user = userOf(cloud, after?.email);
      const skill = String(after?.skill ?? '').trim();
      if (after?.status !== false || !user || !skill) return;
      if (!hasPlan(cloud, user.email, skill)) writePlan(cloud, user, skill, id, after.review_id);
      cloud.change(`develop_skills/${id}`, { status: true });
    });
  },
};

import { models, type UserRow } from '#/app/models';
import type { QuestionItem } from '#/app/store';
import { inBackground } from '#/shared/inBackground';
import { deviceDay, deviceTime } from '#/shared/time';
import { saveTone } from '#/shared/writing/saveTone';
import type { Written } from '#/shared/writing/Writing';
import { requestPowerPoints } from '../records';

/** The summary compares today's answer with the ones before; it looks at the latest of each skill. */
function keepRating(skill: string, rating: number, previous_rating: number): void {
  models.keep(() => {
    models.remove('PowerSkillRating', { skill });
    const key = `${deviceTime().replace(' ', '')}-${skill}`;
    models.create('PowerSkillRating', { key, skill, date: deviceDay(), rating, previous_rating });
  }, 'The summary will not know this rating');
}

interface Answered {
  item: QuestionItem;
  user: UserRow;
  written: Written;
  /** The user's average in the skill before. */
  averageRating: number;
}

/** What is known of an answer once it has closed its question. */
export function recordAnswer({ item, user, written, averageRating }: Answered): void {
  const skill: string = item.power_tag ?? '';
  const effort = Math.round(written.effort_all);
  if (skill) inBackground(requestPowerPoints(user.email, skill, effort), 'The points were not asked for');
  saveTone(user, item.quest_id, {
    toneAnalyse: written.toneAnalyse,
    quest_id: item.quest_id,
    effort,
    rating: written.rating || null,
    power_skill: skill,
    type: 'question',
  });
  keepRating(skill, written.rating, averageRating);
}

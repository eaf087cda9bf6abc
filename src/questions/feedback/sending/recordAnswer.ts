import { models, type UserRow } from '#/app/models';
import type { QuestionItem } from '#/app/store';
import { deviceDay, deviceTime, userDay, userTime } from '#/shared/time';
import { inBackground, requestPowerPoints, saveToneAnalysis } from '../records';
import type { Written } from '#/shared/writing/Writing';

/** The summary compares today's answer with the ones before; it looks at the latest of each skill. */
function keepRating(skill: string, rating: number, previous_rating: number): void {
  models.write(() => {
    models.remove('PowerSkillRating', { skill });
    const key = `${deviceTime().replace(' ', '')}-${skill}`;
    models.create('PowerSkillRating', { key, skill, date: deviceDay(), rating, previous_rating });
  });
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
  const { email, company, timezone } = user;
  const skill: string = item.power_tag ?? '';
  const effort = Math.round(written.effort_all);
  if (skill) inBackground(requestPowerPoints(email, skill, effort));
  const analysis = {
    toneAnalyse: written.toneAnalyse,
    email,
    company,
    quest_id: item.quest_id,
    date: userTime(timezone),
    effort,
    rating: written.rating || null,
    power_skill: skill,
    type: 'question',
  };
  inBackground(saveToneAnalysis(analysis, userDay(timezone)));
  keepRating(skill, written.rating, averageRating);
}

import { models } from '#/app/models';
import { deviceDay, deviceTime } from '#/shared/time';

/** The summary compares today's answer with the ones before; it looks at the latest of each skill. */
export function saveSkillRating(skill: string, rating: number, previous_rating: number): void {
  models.tryWrite(() => {
    models.remove('PowerSkillRating', { skill });
    const key = `${deviceTime().replace(' ', '')}-${skill}`;
    models.create('PowerSkillRating', { key, skill, date: deviceDay(), rating, previous_rating });
  }, 'The summary will not know this rating');
}

import { models } from '#/app/models';
import { deviceDay, deviceTime } from '#/shared/time';

/** Stores the rating for the summary, which compares it with earlier ones. Only the latest of each skill is kept. */
export function saveSkillRating(skill: string, rating: number, previous_rating: number): void {
  models.tryWrite(() => {
    models.remove('PowerSkillRating', { skill });
    const key = `${deviceTime().replace(' ', '')}-${skill}`;
    models.create('PowerSkillRating', { key, skill, date: deviceDay(), rating, previous_rating });
  }, 'The rating for the summary was not stored');
}

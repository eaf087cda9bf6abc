import { models } from '#/app/models';

/** Where a recognition comes from. */
export function userFields() {
  const user = models.user();
  return { company: user?.company, team: user?.team_id };
}

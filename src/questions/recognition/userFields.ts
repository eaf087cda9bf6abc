import { currentUser } from '#/shared/user';

/** Where a recognition comes from. */
export function userFields() {
  const user = currentUser();
  return { company: user?.company, team: user?.team_id };
}

import { currentUser } from '#/shared/user';

/** Company and team of the user, which recognitions contain. */
export function userFields() {
  const user = currentUser();
  return { company: user?.company, team: user?.team_id };
}

import { inBackground } from '#/shared/inBackground';
import { request } from '#/shared/records/user';
import { currentUser } from '#/shared/user';

/** Tells the back end that the user has seen a notice. If this request is lost, the notice shows again. */
export function acknowledge(notice: string): void {
  const email = currentUser()?.email;
  if (email) inBackground(request(notice, email), 'A notice was not acknowledged');
}

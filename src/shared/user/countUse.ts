import { analytics } from '#/shared/device/analytics';
import { currentUser } from '#/shared/user';

/** Sends an analytics event with the user and the company. */
export function countUse(name: string, details: Record<string, string> = { page: name }): void {
  const user = currentUser();
  analytics.event(name, { company: user?.company, user: user?.email, ...details });
}

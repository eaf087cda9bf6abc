import { models } from '#/app/models';
import { analytics } from '#/shared/device/analytics';

/** Counts that something was used, and in which company. */
export function countUse(name: string, details: Record<string, string> = { page: name }): void {
  const user = models.user();
  analytics.event(name, { company: user?.company, user: user?.email, ...details });
}

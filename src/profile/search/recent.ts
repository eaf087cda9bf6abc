import { models } from '#/app/models';
import { deviceTime } from '#/shared/time';

/** Returns the e-mail addresses of people whom the user has opened from the search. */
export const recentEmails = (): string[] => models.find('SearchProfile').map(({ email }) => email);

export function addRecentPerson(email: string): void {
  if (models.get('SearchProfile', email)) return;
  models.tryWrite(
    () => models.create('SearchProfile', { email, createdate: deviceTime() }),
    'A person was not added to the recent searches',
  );
}

export const removeRecentPerson = (email: string): void =>
  models.tryWrite(() => models.remove('SearchProfile', { email }), 'A person was not removed from the recent searches');

import { models } from '#/app/models';
import { deviceTime } from '#/shared/time';

/** The people whom the user has found and opened here before. */
export const recentEmails = (): string[] => models.find('SearchProfile').map(({ email }) => email);

export function addRecentPerson(email: string): void {
  if (models.get('SearchProfile', email)) return;
  models.tryWrite(
    () => models.create('SearchProfile', { email, createdate: deviceTime() }),
    'Somebody who was found will not be remembered',
  );
}

export const removeRecentPerson = (email: string): void =>
  models.tryWrite(() => models.remove('SearchProfile', { email }), 'Somebody who was found was not forgotten');

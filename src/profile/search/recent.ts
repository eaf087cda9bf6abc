import { models } from '#/app/models';
import { deviceTime } from '#/shared/time';

/** The people whom the user has found and opened here before. */
export const recentEmails = (): string[] => models.find('SearchProfile').map(({ email }) => email);

export function remember(email: string): void {
  if (models.get('SearchProfile', email)) return;
  models.write(() => models.create('SearchProfile', { email, createdate: deviceTime() }));
}

export const forget = (email: string): void => models.write(() => models.remove('SearchProfile', { email }));

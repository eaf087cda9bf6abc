import type { UserRow } from '#/app/models';
import { fullName } from '#/shared/people/names';
import type { Post } from '../records';

type Administrator = Pick<UserRow, 'email' | 'firstname' | 'lastname'>;

/** Returns the mail that tells the creator who has removed their post. */
export function removalMail({ title, type }: Pick<Post, 'title' | 'type'>, administrator: Administrator) {
  const name = fullName(administrator);
  return {
    subject: `Re: ${title} Removed by ${name}`,
    body: `Your ${type === 'poll' ? 'survey' : 'topic'} has been flagged and removed by an administrator. For more information,please contact ${name} here ${administrator.email}`,
  };
}

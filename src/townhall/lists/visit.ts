import { readConfig, saveConfig } from '#/app/models/config';
import { inBackground } from '#/shared/inBackground';
import { readNewestPost } from '#/shared/village/records';

/** The village tells of later posts only. */
export const markPostsSeen = (company: string): void =>
  inBackground(
    readNewestPost(company).then((newest) => {
      if (newest || !readConfig('seenTownHall')) saveConfig('seenTownHall', { valuestring: newest ?? '' });
    }),
    'The visit was not noted',
  );

const notices = ['newComment', 'newReply', 'newMention'] as const;

/** One notice is settled by each visit. */
export function clearNextNotice(): void {
  const pending = notices.find((name) => readConfig(name)?.value === 1);
  if (pending) saveConfig(pending, { value: 0 });
}

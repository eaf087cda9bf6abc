import { readConfig, saveConfig } from '#/app/models/config';
import { inBackground } from '#/shared/inBackground';
import { readNewestPost } from '#/shared/village/records';

/** Stores the date of the newest post: the village announces only later ones. */
export const markPostsSeen = (company: string): void =>
  inBackground(
    readNewestPost(company).then((newest) => {
      if (newest || !readConfig('seenTownHall')) saveConfig('seenTownHall', { valuestring: newest ?? '' });
    }),
    'Failed to store the date of the newest post',
  );

const notices = ['newComment', 'newReply', 'newMention'] as const;

/** Clears one of the village's notices. Each visit clears one. */
export function clearNextNotice(): void {
  const pending = notices.find((name) => readConfig(name)?.value === 1);
  if (pending) saveConfig(pending, { value: 0 });
}

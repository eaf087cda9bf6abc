import { open } from '#/app/router';
import { appLinks } from '#/shared/device/appLinks';
import { inBackground } from '#/shared/inBackground';
import { currentUser } from '#/shared/user';
import { afterStart } from './afterStart';

const openCard = (id: string) => open('quizend', { notification: true, type_notification: 'reacted', id });

async function follow(link: string): Promise<void> {
  const { handleDeepLink } = await import('#/home/links');
  await handleDeepLink(link, openCard);
}

/** Follows the links that are opened while home does not show. Without a user they wait for it. */
export function followLinks(): void {
  appLinks.onLink((link) => {
    if (!currentUser()) return false;
    afterStart(() => inBackground(follow(link), 'The link was not followed'));
    return true;
  });
}

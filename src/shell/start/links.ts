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

/** Handles links that open while home doesn't show. Without a user they wait for the sign-in. */
export function followLinks(): void {
  appLinks.onLink((link) => {
    if (!currentUser()) return false;
    afterStart(() => inBackground(follow(link), 'A link could not be opened'));
    return true;
  });
}

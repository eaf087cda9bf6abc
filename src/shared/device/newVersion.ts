import { storagePrefix } from '#/app/settings';

/** The version for which this tab was last reloaded. Without it, a version with missing files would reload for ever. */
const KEY = `${storagePrefix}reloaded-for`;

const scriptsOf = (page: Document): string[] =>
  [...page.querySelectorAll('script[src]')].map((script) => script.getAttribute('src') ?? '');

async function lookForUpdate(): Promise<void> {
  const response = await fetch(location.href, { cache: 'no-store' });
  const page = new DOMParser().parseFromString(await response.text(), 'text/html');
  const own = scriptsOf(document);
  const newScripts = scriptsOf(page).filter((script) => !own.includes(script));
  const version = newScripts.join();
  if (!response.ok || !version || sessionStorage.getItem(KEY) === version) return;
  sessionStorage.setItem(KEY, version);
  // If the user has no drafts, this code may not be loaded, and the server may no longer have it.
  await import('#/shared/writing/drafts').then(({ drafts }) => drafts.flush()).catch(() => undefined);
  location.reload();
}

/**
 * Reloads the page if the server has a new version. Call it if a file is missing: after a deployment the server may
 * lack the files of this version.
 */
export const reloadIfUpdated = (): Promise<void> =>
  lookForUpdate().catch((error: unknown) => console.warn('Could not check for a new version', error));

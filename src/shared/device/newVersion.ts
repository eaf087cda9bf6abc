import { storagePrefix } from '#/app/settings';

/** The version for which this tab was reloaded last: one whose files are incomplete would reload it for ever. */
const KEY = `${storagePrefix}reloaded-for`;

const scriptsOf = (page: Document): string[] =>
  [...page.querySelectorAll('script[src]')].map((script) => script.getAttribute('src') ?? '');

async function lookForUpdate(): Promise<void> {
  const response = await fetch(location.href, { cache: 'no-store' });
  const page = new DOMParser().parseFromString(await response.text(), 'text/html');
  const own = scriptsOf(document);
  const others = scriptsOf(page).filter((script) => !own.includes(script));
  const version = others.join();
  if (!response.ok || !version || sessionStorage.getItem(KEY) === version) return;
  sessionStorage.setItem(KEY, version);
  // Without drafts their code may not be here, and can't be fetched any more.
  await import('#/shared/writing/drafts').then(({ drafts }) => drafts.flush()).catch(() => undefined);
  location.reload();
}

/** After a deployment the server may lack the files of the version that this tab runs: reloads the page then. */
export const reloadIfUpdated = (): Promise<void> =>
  lookForUpdate().catch((error: unknown) => console.warn('Is there a new version?', error));

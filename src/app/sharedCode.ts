type Load = (path: string) => Promise<void>;

/** The bundler's own loader of code that is fetched later. */
const LOADER = '__loadBundleAsync';

const global = globalThis as { [LOADER]?: Load };
const load = global[LOADER];
const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;

/** What several scenes have in common is a file of its own. It comes with the first of them, not with the first screen. */
if (load && shared) {
  global[LOADER] = async (path) => {
    await Promise.all([load(shared), load(path)]);
  };
}

/** Fetches it by itself: code that lies wholly in it names no file to wait for. */
export async function sharedCode(): Promise<void> {
  if (shared) await load?.(shared);
}

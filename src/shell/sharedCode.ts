type Load = (path: string) => Promise<void>;

/** The bundler's own loader of code that is fetched later. */
const LOADER = '__loadBundleAsync';

const global = globalThis as { [LOADER]?: Load };
const load = global[LOADER];
const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;

let isHere = false;

/** The file is fetched already, but not run. */
function fetchAhead(path: string): void {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: path });
  document.head.append(link);
}

/**
 * What several scenes have in common is a file of its own. It comes with the first of them, not with the first screen, and
 * runs before it: a module that is asked for too early is broken for good.
 */
if (load && shared) {
  global[LOADER] = async (path) => {
    if (!isHere) {
      fetchAhead(path);
      await load(shared);
      isHere = true;
    }
    await load(path);
  };
}

/** Fetches it by itself: code that lies wholly in it names no file to wait for. */
export async function sharedCode(): Promise<void> {
  if (shared) await load?.(shared);
}

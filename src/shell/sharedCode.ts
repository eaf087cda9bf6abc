type Load = (path: string) => Promise<void>;

/** Metro's function that loads a chunk. */
const LOADER = '__loadBundleAsync';

const global = globalThis as { [LOADER]?: Load };
const load = global[LOADER];
const shared = document.querySelector<HTMLMetaElement>('meta[name=shared-code]')?.content;

let isLoaded = false;

/** Downloads a chunk without running it. */
function preload(path: string): void {
  const link = Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href: path });
  document.head.append(link);
}

/**
 * Expo's export puts modules shared by several lazy scenes into one chunk. It has to run before the first scene's
 * chunk: a module required too early stays broken.
 */
if (load && shared) {
  global[LOADER] = async (path) => {
    if (!isLoaded) {
      preload(path);
      await load(shared);
      isLoaded = true;
    }
    await load(path);
  };
}

/**
 * Loads the shared chunk. Call it before an `import()` of a module that lies wholly in that chunk, because such an
 * import doesn't load it.
 */
export async function sharedCode(): Promise<void> {
  if (shared) await load?.(shared);
}

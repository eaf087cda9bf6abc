type Load = (path: string) => Promise<void>;

const global = globalThis as { __loadBundleAsync?: Load };
const load = global.__loadBundleAsync;
const shared = document.querySelector('#shared-code')?.getAttribute('href');

/** What several scenes have in common is a file of its own. It comes with the first of them, not with the first screen. */
if (load && shared) {
  global.__loadBundleAsync = async (path) => {
    await Promise.all([load(shared), load(path)]);
  };
}

import { currentScene, onNavigation } from '#/app/router';
import { crashReports } from '#/app/settings';

/** Crash reports. */
export interface Reports {
  start(): void;
  /** Facts that stand beside every later report. */
  context(name: string, facts: Record<string, unknown>): void;
  user(user: { email: string; company_id: string }): void;
}

const options = {
  dsn: crashReports.dsn,
  tracesSampleRate: 1,
  release: '2.8.2',
  environment: 'production',
  enableNativeCrashHandling: false,
};

type Sdk = typeof import('@sentry/react-native');
let sdk: Promise<Sdk> | undefined;
const later = (act: (loaded: Sdk) => void) => void sdk?.then(act, () => undefined);

/** Ends once something has taken the place of the start picture, and is drawn. */
const firstPage = (): Promise<unknown> =>
  new Promise((resolve) => {
    const stop = onNavigation(() => {
      if (currentScene() === 'main') return;
      stop();
      requestAnimationFrame(resolve);
    });
  });

/** The reporter weighs more than the first page: it is loaded only where reports are wanted, and after that page. */
export const reports: Reports = {
  start() {
    if (!crashReports.dsn) return;
    sdk = firstPage().then(() => import('@sentry/react-native'));
    later((loaded) => loaded.init(options));
  },
  context: (name, facts) => later((loaded) => loaded.setContext(name, facts)),
  user: ({ email, company_id }) => later((loaded) => loaded.setUser({ email, company_id })),
};

import { type Reports, reportOptions } from './reportOptions';

type Sdk = typeof import('@sentry/react-native');
type Report = (sdk: Sdk) => void;

let sdk: Sdk | undefined;
let loading = false;

/** What the SDK is told once it is loaded: facts first, so that they stand beside the errors. */
const facts: Report[] = [];
const errors: Report[] = [];

async function load(): Promise<void> {
  if (!reportOptions || sdk || loading) return;
  loading = true;
  try {
    const loaded = await import('@sentry/react-native');
    // From here on the SDK catches errors itself.
    window.removeEventListener('error', onError);
    window.removeEventListener('unhandledrejection', onRejection);
    loaded.init(reportOptions);
    sdk = loaded;
    for (const report of [...facts, ...errors]) report(loaded);
  } catch (error) {
    console.warn('Crash reports are not available', error);
  }
  loading = false;
}

function tell(queue: Report[], report: Report): void {
  if (sdk) report(sdk);
  else if (reportOptions) queue.push(report);
}

function uncaught(error: unknown, type: string): void {
  tell(errors, (loaded) => loaded.captureException(error, { mechanism: { handled: false, type } }));
  void load();
}

const onError = ({ error, message }: ErrorEvent) => uncaught(error ?? message, 'onerror');
const onRejection = ({ reason }: PromiseRejectionEvent) => uncaught(reason, 'onunhandledrejection');

// The SDK is larger than the first page. So it is loaded after that, or as soon as something has failed.
if (reportOptions) {
  window.addEventListener('error', onError);
  window.addEventListener('unhandledrejection', onRejection);
}

export const reports: Reports = {
  load: () => void load(),
  context: (name, given) => tell(facts, (loaded) => loaded.setContext(name, given)),
  user: (user) => tell(facts, (loaded) => loaded.setUser(user)),
  error(error) {
    tell(errors, (loaded) => loaded.captureException(error));
    void load();
  },
};

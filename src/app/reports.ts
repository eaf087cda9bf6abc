import { type Reports, reportOptions } from './reportOptions';

type Sdk = typeof import('@sentry/react-native');
type Report = (sdk: Sdk) => void;

let sdk: Sdk | undefined;
let loading = false;

/** Calls that wait for the SDK. Context goes first, so that the errors have it. */
const contextCalls: Report[] = [];
const errorCalls: Report[] = [];

async function load(): Promise<void> {
  if (!reportOptions || sdk || loading) return;
  loading = true;
  try {
    const loaded = await import('@sentry/react-native');
    // From now on the SDK catches errors itself.
    window.removeEventListener('error', onError);
    window.removeEventListener('unhandledrejection', onRejection);
    loaded.init(reportOptions);
    sdk = loaded;
    for (const report of [...contextCalls, ...errorCalls]) report(loaded);
  } catch (error) {
    console.warn('Crash reports are not available', error);
  }
  loading = false;
}

function callOrQueue(queue: Report[], report: Report): void {
  if (sdk) report(sdk);
  else if (reportOptions) queue.push(report);
}

function uncaught(error: unknown, type: string): void {
  callOrQueue(errorCalls, (loaded) => loaded.captureException(error, { mechanism: { handled: false, type } }));
  void load();
}

const onError = ({ error, message }: ErrorEvent) => uncaught(error ?? message, 'onerror');
const onRejection = ({ reason }: PromiseRejectionEvent) => uncaught(reason, 'onunhandledrejection');

// The SDK is larger than the first page, so it loads after that, or with the first error.
if (reportOptions) {
  window.addEventListener('error', onError);
  window.addEventListener('unhandledrejection', onRejection);
}

export const reports: Reports = {
  load: () => void load(),
  context: (name, given) => callOrQueue(contextCalls, (loaded) => loaded.setContext(name, given)),
  tag: (name, value) => callOrQueue(contextCalls, (loaded) => loaded.setTag(name, value)),
  user: (user) => callOrQueue(contextCalls, (loaded) => loaded.setUser(user)),
  error(error) {
    callOrQueue(errorCalls, (loaded) => loaded.captureException(error));
    void load();
  },
};

import { captureException, init, setContext, setTag, setUser } from '@sentry/react-native';
import { type Reports, reportOptions } from './reportOptions';

// Called before other modules load, so that the SDK catches their errors too.
if (reportOptions) init(reportOptions);

const ifConfigured =
  <Given extends unknown[]>(report: (...given: Given) => void) =>
  (...given: Given): void => {
    if (reportOptions) report(...given);
  };

export const reports: Reports = {
  load() {},
  context: ifConfigured((name, facts) => setContext(name, facts)),
  tag: ifConfigured((name, value) => setTag(name, value)),
  user: ifConfigured((user) => setUser(user)),
  error: ifConfigured((error) => void captureException(error)),
};

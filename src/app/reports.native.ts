import { captureException, init, setContext, setUser } from '@sentry/react-native';
import { type Reports, reportOptions } from './reportOptions';

// The SDK then catches what any later module throws.
if (reportOptions) init(reportOptions);

const ifWanted =
  <Given extends unknown[]>(report: (...given: Given) => void) =>
  (...given: Given): void => {
    if (reportOptions) report(...given);
  };

export const reports: Reports = {
  load() {},
  context: ifWanted((name, facts) => setContext(name, facts)),
  user: ifWanted((user) => setUser(user)),
  error: ifWanted((error) => void captureException(error)),
};

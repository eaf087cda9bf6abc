import { crashReports } from './settings';

export interface Reports {
  /** Loads the SDK of the crash reporter. On phones it's part of the bundle. */
  load(): void;
  /** Adds data to every later report. */
  context(name: string, facts: Record<string, unknown>): void;
  user(user: { email: string; company_id: string }): void;
  /** Reports a caught error. */
  error(error: unknown): void;
}

/** Options for the SDK; undefined if crash reports aren't configured. */
export const reportOptions = crashReports.dsn
  ? {
      dsn: crashReports.dsn,
      tracesSampleRate: 1,
      release: '2.8.2',
      environment: 'production',
      enableNativeCrashHandling: false,
    }
  : undefined;

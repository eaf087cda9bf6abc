import { crashReports } from './settings';

/** Crash reports. */
export interface Reports {
  /** Loads the SDK of the crash reporter; phones have it from the start. */
  load(): void;
  /** Facts that stand beside every later report. */
  context(name: string, facts: Record<string, unknown>): void;
  user(user: { email: string; company_id: string }): void;
  /** Reports an error that was caught. */
  error(error: unknown): void;
}

/** For the SDK; nothing where no reports are wanted. */
export const reportOptions = crashReports.dsn
  ? {
      dsn: crashReports.dsn,
      tracesSampleRate: 1,
      release: '2.8.2',
      environment: 'production',
      enableNativeCrashHandling: false,
    }
  : undefined;

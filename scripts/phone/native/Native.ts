import type { PhoneContext } from '../app/context';
import type { Answers } from './answers';
import type { Databases } from './databases';
import type { Network } from './Network';

/** Storage that survives a restart of the app. */
export interface Memory {
  asyncStorage: Map<string, string>;
  databases: Databases;
  /** Permissions that the user was asked for. */
  asked: Set<string>;
}

/** State of the simulated native modules. */
export interface Native extends PhoneContext {
  answers: Answers;
  memory: Memory;
  network: Network;
  /** Defines a global variable of the app. */
  install(name: string, value: unknown): void;
  appState: string;
  /** The deep link that has started the app. */
  initialUrl?: string;
  /** URLs that the app has opened in other apps. */
  opened: string[];
  /** Sentry envelopes that the app has sent. */
  crashReports: string[];
  /** Whether Android's back button has closed the app. */
  hasLeft: boolean;
  /** Called when the user taps a push notification. */
  notificationListeners: Set<(opened: object) => void>;
}

import type { PhoneContext } from '../app/context';
import type { Answers } from './answers';
import type { Databases } from './databases';
import type { Network } from './Network';

/** What outlives the app: it is started again, or the phone's owner has signed in before. */
export interface Memory {
  asyncStorage: Map<string, string>;
  databases: Databases;
  /** What the phone has asked its user to allow. */
  asked: Set<string>;
}

/** What the phone's own modules know and note. */
export interface Native extends PhoneContext {
  answers: Answers;
  memory: Memory;
  network: Network;
  /** Gives the app a global. */
  install(name: string, value: unknown): void;
  appState: string;
  /** The link that has started the app. */
  initialUrl?: string;
  /** Addresses that the app gave to other apps. */
  opened: string[];
  /** Crash reports that the app has sent. */
  crashReports: string[];
  /** The back key has led out of the app. */
  hasLeft: boolean;
  /** Those who wait for an opened notification. */
  notificationListeners: Set<(opened: object) => void>;
}

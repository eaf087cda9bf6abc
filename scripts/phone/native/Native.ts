import type { Body } from '../app/body';
import type { Answers } from './answers';
import type { Databases } from './databases';
import type { Network } from './Network';

/** What outlives the app: it is started again, or the phone's owner has signed in before. */
export interface Memory {
  kept: Map<string, string>;
  databases: Databases;
  /** What the phone has asked its user to allow. */
  asked: Set<string>;
}

/** What the phone's own modules know and note. */
export interface Native extends Body {
  answers: Answers;
  memory: Memory;
  network: Network;
  /** Gives the app a global. */
  install(name: string, value: unknown): void;
  appState: string;
  /** The link that has started the app. */
  openedBy?: string;
  /** Addresses that the app gave to other apps. */
  opened: string[];
  /** Crash reports that the app has sent. */
  reports: string[];
  /** The back key has led out of the app. */
  hasLeft: boolean;
  /** Those who wait for an opened notification. */
  notified: Set<(opened: object) => void>;
}

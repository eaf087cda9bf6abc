import { logErrorOnce } from '../logError';

/**
 * Requests that a real project would reject too, because it lacks an index or a security rule: time in milliseconds of
 * the last one, by error message. The app can hide the error, so journeys and screenshots check this list.
 */
const rejected = new Map<string, number>();

export function reportRejection(message: string): void {
  logErrorOnce('A request', message);
  rejected.set(message, Date.now());
}

export const rejectionsSince = (moment: number): string[] =>
  [...rejected].filter(([, last]) => last >= moment).map(([message]) => message);

/** The error for a request that security rules deny: `denialMessage('database.rules.json', 'read', '/users')`. */
export const denialMessage = (file: string, operation: string, path: string): string =>
  `${file} denies "${operation}" at ${path}. If the app needs it, add or change a rule.`;

/** The same for Firestore, with `*` for the ids of documents: one message for each collection is enough. */
export const documentDenial = (operation: string, path: string): string =>
  denialMessage('firestore.rules', operation, path.replaceAll(/(\/[^/]+)\/[^/]+/g, '$1/*'));

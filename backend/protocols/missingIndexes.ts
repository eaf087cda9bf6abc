import { report } from '../report';

/** Told once each. The app may go on without an answer, so whoever runs the journeys looks here at their end. */
export const missingIndexes = new Set<string>();

export function noteMissing(message: string): void {
  if (missingIndexes.has(message)) return;
  missingIndexes.add(message);
  report('A query', message);
}

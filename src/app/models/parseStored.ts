import { reports } from '#/app/reports';

/** Parses JSON that the device has stored. If it's damaged, reports that and returns undefined. */
export function parseStored<T extends object>(name: string, text: string | null): T | undefined {
  try {
    const value: unknown = JSON.parse(text ?? '');
    if (typeof value === 'object' && value) return value as T;
  } catch {
    // Reported below, like JSON that holds no object.
  }
  reports.error(new Error(`Damaged on this device: ${name}`));
  return undefined;
}

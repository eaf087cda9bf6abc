import { deviceKeys } from '#/shared/device/keys';
import type { Written } from '#/shared/writing/Writing';

const KEY = 'openEndQuestion';

/** Whose text it is, and for which question of which day. */
export interface Place {
  email: string;
  quest_id: string;
  date: string;
}

type Draft = Place & Omit<Written, 'text'> & { value: string };

/** The stored text, if it was written for this question by the same person, and today. */
export function draftFor(place: Place, stored: string | null, today: string): Written | undefined {
  try {
    const { value: text, email, quest_id, date, ...written } = JSON.parse(stored ?? '') as Draft;
    const fits = email === place.email && quest_id === place.quest_id && date === today;
    return fits && text ? { ...written, text } : undefined;
  } catch {
    return undefined;
  }
}

/** A device that cannot keep texts loses the draft, never the page. */
const quietly = (work: Promise<void>): Promise<void> =>
  work.catch((error) => console.warn('The text being written was not kept', error));

export const readDraft = async (place: Place, today: string): Promise<Written | undefined> =>
  draftFor(place, await deviceKeys.read(KEY).catch(() => null), today);

/** One text is kept: the latest, of any question. */
export const saveDraft = (place: Place, { text, ...written }: Written): Promise<void> =>
  quietly(deviceKeys.save(KEY, JSON.stringify({ value: text, ...place, ...written } satisfies Draft)));

/** Removes the text of this question, and leaves that of another one. */
export const removeDraft = (place: Place): Promise<void> =>
  quietly(
    deviceKeys.read(KEY).then(async (stored) => {
      if (draftFor(place, stored, place.date)) await deviceKeys.remove(KEY);
    }),
  );

import { send } from '#/shared/attachments/send';
import { kept } from '#/shared/reading';
import { readChildren } from '#/shared/records/database';
import type { FileToSend } from '#/shared/records/sendFile';

interface OfferedLanguage {
  code: string;
  name: string;
}

/** The languages that the app is offered in, by code. */
export const readLanguages = kept(600, async (): Promise<OfferedLanguage[]> => {
  const found = await readChildren<{ name: string }>('language');
  return found.map(({ key, value }) => ({ code: key, name: value.name }));
});

/** Stores somebody's photo, and returns its address. */
export const uploadPhoto = (email: string, photo: FileToSend, signal: AbortSignal): Promise<string> =>
  send(`images/profiles/${email}.jpg`, photo, signal);

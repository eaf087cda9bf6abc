import { send } from '#/shared/attachments/send';
import type { FileToSend } from '#/shared/records/sendFile';

/** Stores somebody's photo, and returns its address. */
export const uploadPhoto = (email: string, photo: FileToSend, signal: AbortSignal): Promise<string> =>
  send(`images/profiles/${email}.jpg`, photo, signal);

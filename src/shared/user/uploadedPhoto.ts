import type { UserRow } from '#/app/models';

/**
 * URL of the user's photo, for records that colleagues read. Undefined while a new photo is only on this device: others
 * can't open its URI.
 */
export const uploadedPhotoOf = ({ profilepic }: Pick<UserRow, 'profilepic'>): string | undefined =>
  profilepic?.startsWith('http') ? profilepic : undefined;

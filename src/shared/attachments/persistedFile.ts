import { fileCopies } from '#/shared/device/fileCopies';
import type { PickedFile } from '#/shared/device/files';
import { inBackground } from '#/shared/inBackground';

/** A picked file of which the device keeps a copy, because the picker's URI doesn't survive a restart. */
export interface PersistedFile extends PickedFile {
  /** Name of the copy on the device. */
  copy?: string;
}

type Copied = Pick<PersistedFile, 'uri' | 'name' | 'copy'>;

/** URIs by the name of the copy. Files that were picked since the app started keep their original URI. */
const uris = new Map<string, string>();

const MONTH_MS = 30 * 24 * 3_600_000;

/**
 * Deletes copies that are older than a month: their drafts have expired. Each name begins with the copy's timestamp.
 */
async function deleteOldCopies(): Promise<void> {
  const isOld = (copy: string) => Number.parseInt(copy, 10) < Date.now() - MONTH_MS;
  await Promise.all((await fileCopies.list()).filter(isOld).map(fileCopies.forget));
}

/**
 * Starts to copy a file to the device's storage, and returns it with the name of its copy. If copying fails because the
 * device is full, the file is usable until the app closes.
 */
export function persistFile<File extends Copied>(file: File): File {
  if (file.copy) return file;
  const copy = `${Date.now()}-${uris.size}-${file.name.slice(-20)}`;
  if (uris.size === 0) inBackground(deleteOldCopies(), 'Old file copies could not be deleted');
  uris.set(copy, file.uri);
  inBackground(fileCopies.keep(copy, file.uri), 'A picked file could not be copied to the device');
  return { ...file, copy };
}

/** Returns the file with its current URI, or undefined if its copy is gone too. */
export async function findPersistedFile<File extends Copied>(file: File): Promise<File | undefined> {
  const { copy = '' } = file;
  const uri = uris.get(copy) ?? (copy && (await fileCopies.find(copy).catch(() => undefined)));
  if (!uri) return undefined;
  uris.set(copy, uri);
  return uri === file.uri ? file : { ...file, uri };
}

/** Deletes the copy of a file that was uploaded or removed. */
export function deletePersistedFile({ copy }: Copied): void {
  if (copy) inBackground(fileCopies.forget(copy), 'A file copy could not be deleted');
}

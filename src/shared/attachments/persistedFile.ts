import { fileCopies } from '#/shared/device/fileCopies';
import type { PickedFile } from '#/shared/device/files';
import { inBackground } from '#/shared/inBackground';
import { readPendingWrites } from '#/shared/records/pendingWrites';
import { drafts } from '#/shared/writing/drafts';

/** A picked file of which the device keeps a copy, because the picker's URI doesn't survive a restart. */
export interface PersistedFile extends PickedFile {
  /** Name of the copy on the device. */
  copy?: string;
}

type Copied = Pick<PersistedFile, 'uri' | 'name' | 'copy'>;

/** URIs by the name of the copy. Files that were picked since the app started keep their original URI. */
const uris = new Map<string, string>();

/** Milliseconds in which another tab stores the draft of a file that was just picked there. */
const PICKING_MS = 60_000;

/**
 * Deletes the copies that no draft and no pending write contains any more, for example because the draft has expired.
 * Each name begins with the copy's timestamp.
 */
export async function deleteUnusedCopies(): Promise<void> {
  const copies = await fileCopies.list();
  if (copies.length === 0) return;
  const users = JSON.stringify([await drafts.readAll(), await readPendingWrites()]);
  const isUnused = (copy: string) =>
    Number.parseInt(copy, 10) < Date.now() - PICKING_MS && !users.includes(JSON.stringify(copy));
  await Promise.all(copies.filter(isUnused).map(fileCopies.forget));
}

/**
 * Starts to copy a file to the device's storage, and returns it with the name of its copy. If copying fails because the
 * device is full, the file is usable until the app closes.
 */
export function persistFile<File extends Copied>(file: File): File {
  if (file.copy) return file;
  const copy = `${Date.now()}-${uris.size}-${file.name.slice(-20)}`;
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

/** Makes `findPersistedFile` return the copy, if there is one: the original can disappear while the app runs. */
export async function switchToCopy({ copy = '' }: Copied): Promise<void> {
  const uri = await fileCopies.find(copy).catch(() => undefined);
  if (uri) uris.set(copy, uri);
}

/** Deletes the copy of a file that was uploaded or removed. */
export function deletePersistedFile({ copy }: Copied): void {
  if (copy) inBackground(fileCopies.forget(copy), 'A file copy could not be deleted');
}

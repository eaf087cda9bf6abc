import type { PickedFile } from '#/shared/device/files';
import { keptFiles } from '#/shared/device/keptFiles';
import { inBackground } from '#/shared/inBackground';

/** A picked file of a draft, which outlives the app's end. */
export interface PersistedFile extends PickedFile {
  /** Names its copy on the device. */
  copy?: string;
}

/** All that a copy needs to know of its file. */
type Copied = Pick<PersistedFile, 'uri' | 'name' | 'copy'>;

/** Where the files of this process are: a copy is asked for only after a restart. */
const places = new Map<string, string>();

const MONTH = 30 * 24 * 3_600_000;

/** Copies whose drafts have expired would fill the device: each begins its name with the time at which it was made. */
async function forgetOldCopies(): Promise<void> {
  const isOld = (copy: string) => Number.parseInt(copy, 10) < Date.now() - MONTH;
  await Promise.all((await keptFiles.list()).filter(isOld).map(keptFiles.forget));
}

/** Has the device keep a copy. A full one loses the file with the app, no earlier. */
export function persistFile<File extends Copied>(file: File): File {
  if (file.copy) return file;
  const copy = `${Date.now()}-${places.size}-${file.name.slice(-20)}`;
  if (places.size === 0) inBackground(forgetOldCopies(), 'Old copies stay on the device');
  places.set(copy, file.uri);
  inBackground(keptFiles.keep(copy, file.uri), 'A file goes with the app');
  return { ...file, copy };
}

/** The file of a draft, where it is by now; undefined when it has gone with the app. */
export async function findPersistedFile<File extends Copied>(file: File): Promise<File | undefined> {
  const { copy = '' } = file;
  const uri = places.get(copy) ?? (copy && (await keptFiles.find(copy).catch(() => undefined)));
  if (!uri) return undefined;
  places.set(copy, uri);
  return uri === file.uri ? file : { ...file, uri };
}

/** The cloud has it, or nobody wants it any more. */
export function deletePersistedFile({ copy }: Copied): void {
  if (copy) inBackground(keptFiles.forget(copy), 'The copy of a file stays on the device');
}

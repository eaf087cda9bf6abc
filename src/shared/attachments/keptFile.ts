import type { PickedFile } from '#/shared/device/files';
import { keptFiles } from '#/shared/device/keptFiles';
import { inBackground } from '#/shared/inBackground';

/** A picked file of a draft, which outlives the app's end. */
export interface KeptFile extends PickedFile {
  /** Names its copy on the device. */
  copy?: string;
}

/** Where the files of this process are: a copy is asked for only after a restart. */
const places = new Map<string, string>();

/** Has the device keep a copy. A full one loses the file with the app, no earlier. */
export function keepFile(file: KeptFile): KeptFile {
  if (file.copy) return file;
  const copy = `${Date.now()}-${file.name.slice(-20)}`;
  places.set(copy, file.uri);
  inBackground(keptFiles.keep(copy, file.uri), 'A file goes with the app');
  return { ...file, copy };
}

/** The file of a draft, where it is by now; undefined when it has gone with the app. */
export async function findFile(file: KeptFile): Promise<KeptFile | undefined> {
  const { copy = '' } = file;
  const uri = places.get(copy) ?? (copy && (await keptFiles.find(copy).catch(() => undefined)));
  if (!uri) return undefined;
  places.set(copy, uri);
  return uri === file.uri ? file : { ...file, uri };
}

/** The cloud has it, or nobody wants it any more. */
export function forgetFile({ copy }: KeptFile): void {
  if (copy) inBackground(keptFiles.forget(copy), 'The copy of a file stays on the device');
}

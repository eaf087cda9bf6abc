import { deviceKeys } from '#/shared/device/keys';
import { kept, useRecord } from '#/shared/reading';
import { type Catalogue, readCatalogue } from '../records';

/** Seconds; the badges of a company hardly ever change. */
const KEEPS = 3600;

/** The phone's copy shows before the cloud has answered. */
const KEY = 'achievement_type';

const readFresh = kept(KEEPS, async (): Promise<Catalogue> => {
  const catalogue = await readCatalogue();
  deviceKeys.save(KEY, JSON.stringify(catalogue)).catch(() => undefined);
  return catalogue;
});

async function readOwnCopy(): Promise<Catalogue | null> {
  const known = JSON.parse((await deviceKeys.read(KEY)) || 'null') as Partial<Catalogue> | null;
  return known?.tracks && known.badges ? { tracks: known.tracks, badges: known.badges } : null;
}

/** The tracks and their badges; undefined until they are known. */
export function useCatalogue(): Catalogue | undefined {
  const { record: fresh } = useRecord(readFresh);
  const { record: copy } = useRecord(readOwnCopy);
  return fresh ?? copy ?? undefined;
}

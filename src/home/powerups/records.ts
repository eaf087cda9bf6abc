import { followValue, readValue } from '#/shared/records/database';
import type { Telling } from '#/shared/records/following';
import { userPath } from '#/shared/records/user';
import type { Counter } from './coinTiles';

/** Managers who review their people have a third counter. */
type PowerUpRecord = Partial<Record<Counter | 'onegem', number>>;

export const readPowerUps = async (email: string): Promise<PowerUpRecord> =>
  (await readValue<PowerUpRecord>(userPath(email, 'powerup'))) ?? {};

export const followPowerUps = (email: string, ...[tell, fail]: Telling<PowerUpRecord>): (() => void) =>
  followValue<PowerUpRecord>(userPath(email, 'powerup'), (record) => tell(record ?? {}), fail);

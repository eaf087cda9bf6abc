import { readValue } from '#/shared/records/database';
import { userPath } from '#/shared/records/user';
import type { Counter } from './coinTiles';

/** Managers who review their people have a third counter. */
type PowerUpRecord = Partial<Record<Counter | 'onegem', number>>;

export const readPowerUps = async (email: string): Promise<PowerUpRecord> =>
  (await readValue<PowerUpRecord>(userPath(email, 'powerup'))) ?? {};

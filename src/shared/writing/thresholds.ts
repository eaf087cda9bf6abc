import { readValue } from '#/shared/records/database';
import type { Thresholds } from './effort';

/** The scores at which a text is worth asking for its tone. */
export const readThresholds = () => readValue<Thresholds>('calltoneapi');

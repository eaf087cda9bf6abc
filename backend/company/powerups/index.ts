import type { Feature } from '../feature';
import { charging } from './charging';
import { giving } from './giving';
import { leaders } from './leaders';
import { recommendations } from './recommendations';
import { reviews } from './reviews';

export const powerups: Feature[] = [giving, charging, leaders, recommendations, reviews];

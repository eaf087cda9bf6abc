import type { Feature } from '../feature';
import { competition } from './houses';
import { placement } from './placement';

export const houses: Feature[] = [competition, placement];

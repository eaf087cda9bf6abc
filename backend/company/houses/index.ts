import type { Feature } from '../feature';
import { competition } from './houses';

export const houses: Feature[] = [competition];

import type { Feature } from '../feature';
import { previews } from './previews';

export const townhall: Feature[] = [previews];

import type { Feature } from '../feature';
import { mission } from './mission';

export const battlemode: Feature[] = [mission];

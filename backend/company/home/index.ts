import type { Feature } from '../feature';
import { feed } from './feed';

export const home: Feature[] = [feed];

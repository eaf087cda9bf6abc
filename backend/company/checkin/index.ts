import type { Feature } from '../feature';
import { greetings } from './greetings';
import { prizeWheel } from './prizeWheel';
import { skillPlans } from './skillPlans';

export const checkin: Feature[] = [greetings, prizeWheel, skillPlans];

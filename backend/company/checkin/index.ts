import type { Feature } from '../feature';
import { avatars } from './avatars';
import { greetings } from './greetings';
import { holidays } from './holidays';
import { prizeWheel } from './prizeWheel';
import { skillPlans } from './skillPlans';
import { sparks } from './sparks';

export const checkin: Feature[] = [avatars, greetings, holidays, prizeWheel, skillPlans, sparks];

import type { Feature } from '../feature';
import { catalogue } from './catalogue';
import { history } from './history';
import { life } from './life';
import { monthlyPlaces } from './monthlyPlaces';
import { runners } from './runners';
import { distanceService } from './service';
import { turnover } from './turnover';

export const runningtrack: Feature[] = [catalogue, history, runners, distanceService, turnover, life, monthlyPlaces];

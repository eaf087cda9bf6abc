import type { Feature } from '../feature';
import { feed } from './feed';
import { logos } from './logos';
import { nudges } from './nudges';
import { peers } from './peers';
import { reports } from './reports';
import { homeSimulation } from './simulation';
import { tray } from './tray';

export const home: Feature[] = [logos, feed, peers, nudges, reports, homeSimulation, ...tray];

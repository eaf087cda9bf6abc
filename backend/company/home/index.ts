import type { Feature } from '../feature';
import { feed } from './feed';
import { logos } from './logos';
import { morning } from './morning';
import { nudges } from './nudges';
import { peers } from './peers';
import { postNews } from './posts';
import { reports } from './reports';
import { tray } from './tray';
import { workdays } from './workdays';

export const home: Feature[] = [logos, feed, postNews, peers, morning, nudges, reports, workdays, ...tray];

import type { Feature } from '../feature';
import { feed } from './feed';
import { logos } from './logos';
import { morning } from './morning';
import { peers } from './peers';
import { postNews } from './posts';
import { tray } from './tray';

export const home: Feature[] = [logos, feed, postNews, peers, morning, ...tray];

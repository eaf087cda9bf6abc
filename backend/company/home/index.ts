import type { Feature } from '../feature';
import { feed } from './feed';
import { morning } from './morning';
import { peers } from './peers';
import { postNews } from './posts';
import { tray } from './tray';

export const home: Feature[] = [feed, postNews, peers, morning, ...tray];

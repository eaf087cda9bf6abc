import type { Feature } from '../feature';
import { counting } from './counting';
import { entries } from './entries';
import { missionHistory } from './history';
import { megaVotes } from './megaVotes';
import { weeks } from './weeks';

export const battlemode: Feature[] = [missionHistory, weeks, counting, entries, megaVotes];

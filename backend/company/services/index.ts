import type { Feature } from '../feature';
import { languageModel } from '../languageModel/service';
import { cache } from './cache';
import { leaderboard } from './leaderboard';
import { translation } from './translation';

export const services: Feature[] = [cache, leaderboard, languageModel, translation];

import type { Feature } from '../feature';
import { languageModel } from '../languageModel/service';
import { cache } from './cache';
import { leaderboard } from './leaderboard';
import { translation } from './translation';
import { weather } from './weather';

export const services: Feature[] = [cache, leaderboard, languageModel, translation, weather];

import type { Feature } from '../feature';
import { languageModel } from '../languageModel/service';
import { translation } from './translation';

export const services: Feature[] = [languageModel, translation];

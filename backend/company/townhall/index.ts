import type { Feature } from '../feature';
import { townhallLife } from './life';
import { posts } from './posts';
import { previews } from './previews';
import { reminders } from './reminders';

export const townhall: Feature[] = [posts, previews, reminders, townhallLife];

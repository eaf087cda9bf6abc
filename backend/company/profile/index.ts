import type { Feature } from '../feature';
import { earlierConversations } from './earlierConversations';
import { insightPages } from './insightPages';
import { managers } from './managers';
import { mentions } from './mentions';
import { profileRequests } from './profileRequests';
import { replies } from './replies';
import { messageSearch } from './search';

export const profile: Feature[] = [
  profileRequests,
  earlierConversations,
  managers,
  replies,
  mentions,
  messageSearch,
  insightPages,
];

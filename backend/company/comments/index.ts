import type { Feature } from '../feature';
import { writeTalks } from './earlier';
import { serveComments } from './reactions';
import { servings } from './serving';

/** What people say below posts, sessions and topics. */
export const comments: Feature = {
  name: 'comments',
  seed: writeTalks,
  reactions: (on) => servings.forEach((serving) => serveComments(on, serving)),
};

import type { Feature } from '../feature';
import { commentAnswers } from './answers';
import { writeTalks } from './earlier';
import { serveComments } from './reactions';
import { servings } from './serving';

/** What people say below posts, sessions and topics. */
const conversations: Feature = {
  name: 'comments',
  seed: writeTalks,
  reactions: (on) => servings.forEach((serving) => serveComments(on, serving)),
};

export const comments: Feature[] = [conversations, commentAnswers];

import type { Feature } from '../feature';
import { covers } from './covers';
import { earlierSessions } from './earlier';
import { sessionGifts } from './gifts';
import { universityLife } from './life';
import { offers } from './offers';
import { settlement } from './settlement';
import { signUps } from './signUps';
import { topicsOfCompany } from './topics';

export const university: Feature[] = [
  covers,
  topicsOfCompany,
  earlierSessions,
  offers,
  signUps,
  settlement,
  sessionGifts,
  universityLife,
];

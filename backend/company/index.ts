import { battlemode } from './battlemode';
import { checkin } from './checkin';
import { comments } from './comments';
import type { Feature } from './feature';
import { home } from './home';
import { houses } from './houses';
import { companyPeople } from './people';
import { pictures } from './pictures';
import { powerups } from './powerups';
import { praise } from './praise';
import { profile } from './profile';
import { questions } from './questions';
import { requests } from './requests';
import { rewards } from './rewards';
import { runningtrack } from './runningtrack';
import { services } from './services';
import { signin } from './signin';
import { townhall } from './townhall';
import { university } from './university';

/** The feature folders, as in `src`. Seed data is written in this order. */
const folders: Feature[] = [
  pictures,
  companyPeople,
  praise,
  ...home,
  ...townhall,
  ...services,
  ...signin,
  ...houses,
  ...questions,
  ...checkin,
  ...powerups,
  ...runningtrack,
  ...university,
  // Reads the seed data of the features above.
  ...profile,
  ...rewards,
  ...battlemode,
  ...comments,
];

export const features = [...folders, requests(folders)];

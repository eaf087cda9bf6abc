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

/** The rooms of the back end, as in `src`. First records are written in this order. */
const rooms: Feature[] = [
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
  // It counts what people have done in the rooms above.
  ...profile,
  ...rewards,
  ...battlemode,
  ...comments,
];

export const features = [...rooms, requests(rooms)];

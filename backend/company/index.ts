import type { Feature } from './feature';
import { companyPeople } from './people';
import { profileLatest, profileQueued, profileSingle } from './profileRequests';
import { requests } from './requests';
import { signInByCode } from './signIn';
import { singleSignOn } from './singleSignOn';

export const features: Feature[] = [
  companyPeople,
  signInByCode,
  singleSignOn,
  requests({ queued: profileQueued, latest: profileLatest, single: profileSingle }),
];

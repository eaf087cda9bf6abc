import type { Feature } from './feature';
import { companyPeople } from './people';
import { signInByCode } from './signIn';
import { singleSignOn } from './singleSignOn';

export const features: Feature[] = [companyPeople, signInByCode, singleSignOn];

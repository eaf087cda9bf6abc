import type { Feature } from '../feature';
import { signInByCode } from './signIn';
import { singleSignOn } from './singleSignOn';

export const signin: Feature[] = [signInByCode, singleSignOn];

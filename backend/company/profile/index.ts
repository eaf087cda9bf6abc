import type { Feature } from '../feature';
import { profileRequests } from './profileRequests';

export const profile: Feature[] = [profileRequests];

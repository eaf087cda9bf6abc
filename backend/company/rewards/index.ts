import type { Feature } from '../feature';
import { rewardApprovals } from './rewardApprovals';

export const rewards: Feature[] = [rewardApprovals];

import type { Feature } from '../feature';
import { catalogue } from './catalogue/catalogue';
import { delivery } from './delivery';
import { earlierRewards } from './earlierRewards';
import { groups } from './groups';
import { requests } from './requests';
import { rewardApprovals } from './rewardApprovals';
import { rewardPages } from './rewardPages';

export const rewards: Feature[] = [catalogue, earlierRewards, requests, delivery, rewardApprovals, groups, rewardPages];

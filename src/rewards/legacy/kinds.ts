import { CompanyCardReward, LocalFavsCardReward } from '#/shared/common/rewards/CatalogueCard';

/** What tells the two older tabs apart. */
export interface Kind {
  /** Of the rewards that it lists. */
  type: 'IS' | 'OS';
  /** Under which its use is counted. */
  event: string;
  Card: typeof CompanyCardReward;
  /** Promises every reward within minutes. */
  soon?: boolean;
}

export const companyRewards: Kind = { type: 'IS', event: 'CompanyRewards', Card: CompanyCardReward, soon: true };
export const localFavourites: Kind = { type: 'OS', event: 'LocalFavsRewards', Card: LocalFavsCardReward };

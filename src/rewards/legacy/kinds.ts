import { CompanyCardReward, LocalFavsCardReward } from '#/shared/common/rewards/CatalogueCard';

/** Differences between the two older tabs. */
export interface Kind {
  /** Type of the listed rewards: "IS" from the company, "OS" from partners. */
  type: 'IS' | 'OS';
  /** Name of the analytics event. */
  event: string;
  Card: typeof CompanyCardReward;
  /** The message after a purchase always promises delivery within minutes. */
  soon?: boolean;
}

export const companyRewards: Kind = { type: 'IS', event: 'CompanyRewards', Card: CompanyCardReward, soon: true };
export const localFavourites: Kind = { type: 'OS', event: 'LocalFavsRewards', Card: LocalFavsCardReward };

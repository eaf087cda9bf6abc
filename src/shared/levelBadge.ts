type Pair = readonly [employee: unknown, manager: unknown];
type Levels = readonly [novice: Pair, intermediate: Pair, advanced: Pair, elite: Pair];

/** The badges of a house, by its key. People without a house have an empty one. */
const badges: Record<string, Levels> = {
  '-LWPrZbcyHAVHIFUsWLd': [
    [
      require('#/images/profile_badges/badges_level/icb-co-novice-e.png'),
      require('#/images/profile_badges/badges_level/icb-co-novice-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-co-Inte-e.png'),
      require('#/images/profile_badges/badges_level/icb-co-Inte-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-co-Adv-e.png'),
      require('#/images/profile_badges/badges_level/icb-co-Adv-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-co-elite-e.png'),
      require('#/images/profile_badges/badges_level/icb-co-elite-m.png'),
    ],
  ],
  '-LWPrOElCYViBd6j6qP-': [
    [
      require('#/images/profile_badges/badges_level/icb-leo-novice-e.png'),
      require('#/images/profile_badges/badges_level/icb-leo-novice-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-leo-Inte-e.png'),
      require('#/images/profile_badges/badges_level/icb-leo-Inte-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-leo-Adv-e.png'),
      require('#/images/profile_badges/badges_level/icb-leo-Adv-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-leo-elite-e.png'),
      require('#/images/profile_badges/badges_level/icb-leo-elite-m.png'),
    ],
  ],
  '-LWOr-XsbZM2digYl1QL': [
    [
      require('#/images/profile_badges/badges_level/icb-del-novice-e.png'),
      require('#/images/profile_badges/badges_level/icb-del-novice-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-del-Inte-e.png'),
      require('#/images/profile_badges/badges_level/icb-del-Inte-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-del-Adv-e.png'),
      require('#/images/profile_badges/badges_level/icb-del-Adv-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-del-elite-e.png'),
      require('#/images/profile_badges/badges_level/icb-del-elite-m.png'),
    ],
  ],
  '': [
    [
      require('#/images/profile_badges/badges_level/icb-empty-e.png'),
      require('#/images/profile_badges/badges_level/icb-empty-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-empty-Inte-e.png'),
      require('#/images/profile_badges/badges_level/icb-empty-Inte-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-empty-Adv-e.png'),
      require('#/images/profile_badges/badges_level/icb-empty-Adv-m.png'),
    ],
    [
      require('#/images/profile_badges/badges_level/icb-empty-elite-e.png'),
      require('#/images/profile_badges/badges_level/icb-empty-elite-m.png'),
    ],
  ],
};

const unknownHouse = require('#/images/profile_badges/badges_level/icb-empty-e.png') as number;

/** The badge of a level from 0 to 3, which shows the house and whether its owner leads people. */
export function levelBadge(house: string | null | undefined, level: number, isManager: boolean): number {
  const levels = house === null || house === undefined ? undefined : badges[house];
  if (!levels) return unknownHouse;
  return (levels[level] ?? levels[0])[isManager ? 1 : 0] as number;
}

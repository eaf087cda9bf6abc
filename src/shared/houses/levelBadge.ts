import { namedHouses } from './named';

type Pair = readonly [employee: number, manager: number];
type Levels = readonly [novice: Pair, intermediate: Pair, advanced: Pair, elite: Pair];

const withoutHouse: Levels = [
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
];

/** Badges by house id. Separate from `table.ts`, because every header shows a badge but none of the other images. */
const badges: Readonly<Record<string, Levels>> = {
  [namedHouses.delphinus.house_id]: [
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
  [namedHouses.leonos.house_id]: [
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
  [namedHouses.corvus.house_id]: [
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
};

/** Returns the badge of a level from 0 to 3. It shows the house, and whether the user is a manager. */
export function levelBadge(house_id: string | null | undefined, level: number, isManager: boolean): number {
  const levels = house_id === '' ? withoutHouse : badges[house_id ?? ''];
  if (!levels) return withoutHouse[0][0];
  return (levels[level] ?? levels[0])[isManager ? 1 : 0];
}

import { houseOf, type Levels } from './table';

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

/** The badge of a level from 0 to 3, which shows the house and whether its owner leads people. */
export function levelBadge(house_id: string | null | undefined, level: number, isManager: boolean): number {
  const levels = house_id === '' ? withoutHouse : houseOf(house_id)?.badges;
  if (!levels) return withoutHouse[0][0];
  return (levels[level] ?? levels[0])[isManager ? 1 : 0];
}

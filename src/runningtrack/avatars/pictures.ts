interface Views {
  front: number;
  side: number;
  /** The first two avatars are never locked. */
  locked?: number;
}

/** Avatars in the order of their stages. */
export const avatarViews: readonly Views[] = [
  {
    front: require('#/images/avatar_booster/Starter1.png'),
    side: require('#/images/avatar_booster/Side/Starter1.png'),
  },
  {
    front: require('#/images/avatar_booster/Starter2.png'),
    side: require('#/images/avatar_booster/Side/Starter2.png'),
  },
  {
    front: require('#/images/avatar_booster/Stage1.png'),
    side: require('#/images/avatar_booster/Side/Stage1.png'),
    locked: require('#/images/avatar_booster/Lock/Stage1.png'),
  },
  {
    front: require('#/images/avatar_booster/Stage2.png'),
    side: require('#/images/avatar_booster/Side/Stage2.png'),
    locked: require('#/images/avatar_booster/Lock/Stage2.png'),
  },
  {
    front: require('#/images/avatar_booster/Stage3.png'),
    side: require('#/images/avatar_booster/Side/Stage3.png'),
    locked: require('#/images/avatar_booster/Lock/Stage3.png'),
  },
  {
    front: require('#/images/avatar_booster/Stage4.png'),
    side: require('#/images/avatar_booster/Side/Stage4.png'),
    locked: require('#/images/avatar_booster/Lock/Stage4.png'),
  },
  {
    front: require('#/images/avatar_booster/Stage5.png'),
    side: require('#/images/avatar_booster/Side/Stage5.png'),
    locked: require('#/images/avatar_booster/Lock/Stage5.png'),
  },
  {
    front: require('#/images/avatar_booster/Stage6.png'),
    side: require('#/images/avatar_booster/Side/Stage6.png'),
    locked: require('#/images/avatar_booster/Lock/Stage6.png'),
  },
  {
    front: require('#/images/avatar_booster/Stage7.png'),
    side: require('#/images/avatar_booster/Side/Stage7.png'),
    locked: require('#/images/avatar_booster/Lock/Stage7.png'),
  },
  {
    front: require('#/images/avatar_booster/Stage8.png'),
    side: require('#/images/avatar_booster/Side/Stage8.png'),
    locked: require('#/images/avatar_booster/Lock/Stage8.png'),
  },
  {
    front: require('#/images/avatar_booster/Stage9.png'),
    side: require('#/images/avatar_booster/Side/Stage9.png'),
    locked: require('#/images/avatar_booster/Lock/Stage9.png'),
  },
];

/** Returns the picture of the avatar with this index. */
export function avatarPicture(index: number, view: 'front' | 'side', lock: boolean | undefined): number | undefined {
  const views = avatarViews[index];
  return (lock && views?.locked) || views?.[view];
}

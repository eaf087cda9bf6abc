import type { PictureSource } from '#/shared/common/pictureSource';
import type { Company } from '#/shared/company';

interface Medal {
  on: PictureSource;
  off: PictureSource;
}

/** The six medals, in the order in which they are shown. */
export const medals: Readonly<Record<string, Medal>> = {
  Creativity: {
    on: require('#/images/power_up_leader/Creativity_on.png'),
    off: require('#/images/power_up_leader/Creativity_off.png'),
  },
  Initiative: {
    on: require('#/images/power_up_leader/Initiative_on.png'),
    off: require('#/images/power_up_leader/Initiative_off.png'),
  },
  Strength: {
    on: require('#/images/power_up_leader/Strength_on.png'),
    off: require('#/images/power_up_leader/Strength_off.png'),
  },
  Kindness: {
    on: require('#/images/power_up_leader/Kindness_on.png'),
    off: require('#/images/power_up_leader/Kindness_off.png'),
  },
  Intelligence: {
    on: require('#/images/power_up_leader/Intelligence_on.png'),
    off: require('#/images/power_up_leader/Intelligence_off.png'),
  },
  Charisma: {
    on: require('#/images/power_up_leader/Charisma_on.png'),
    off: require('#/images/power_up_leader/Charisma_off.png'),
  },
};

/** Returns the company's name for a medal, or the English key if the company has none. */
export function medalLabel({ medal, medals: names }: Pick<Company, 'medal' | 'medals'>, key: string, language: string) {
  if (!medal) return key;
  return (names ? names[key]?.[language] : medal[key]) ?? '';
}

/** The slider's images, by the number of chosen medals. */
export const powerupleader = {
  SlideImage: [
    require('#/images/power_up/CoinToSlide.png'),
    require('#/images/power_up_leader/coins_leader_10.png'),
    require('#/images/power_up_leader/coins_leader_20.png'),
    require('#/images/power_up_leader/coins_leader_30.png'),
    require('#/images/power_up_leader/coins_leader_40.png'),
    require('#/images/power_up_leader/coins_leader_50.png'),
    require('#/images/power_up_leader/coins_leader_60.png'),
  ] as readonly PictureSource[],
};

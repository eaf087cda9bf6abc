import { houseOf } from '#/shared/houses';
import type { HouseName } from '#/shared/style/palette';

interface Pictures {
  /** The house's champion: as the winner, and in second or third place. */
  large: number;
  small: number;
  /** The house's board on the scoreboard, by place. */
  boards: readonly [number, number, number];
  banner: number;
  /** The figure at the end of the house's bar. */
  voter: number;
  wins: number;
}

const pictures: Record<HouseName, Pictures> = {
  delphinus: {
    large: require('#/images/battle_mode/delphinus.png'),
    small: require('#/images/battle_mode/delphinus_small.png'),
    boards: [
      require('#/images/battle_mode/delphinus1.png'),
      require('#/images/battle_mode/delphinus2.png'),
      require('#/images/battle_mode/delphinus3.png'),
    ],
    banner: require('#/images/battle_mode/banner_delphinus.png'),
    voter: require('#/images/battle_mode/voter_delphinus.png'),
    wins: require('#/images/battle_mode/win_delphinus.png'),
  },
  leonos: {
    large: require('#/images/battle_mode/leonos.png'),
    small: require('#/images/battle_mode/leonos_small.png'),
    boards: [
      require('#/images/battle_mode/leonos1.png'),
      require('#/images/battle_mode/leonos2.png'),
      require('#/images/battle_mode/leonos3.png'),
    ],
    banner: require('#/images/battle_mode/banner_leonos.png'),
    voter: require('#/images/battle_mode/voter_leonos.png'),
    wins: require('#/images/battle_mode/win_leonos.png'),
  },
  corvus: {
    large: require('#/images/battle_mode/corvus.png'),
    small: require('#/images/battle_mode/corvus_small.png'),
    boards: [
      require('#/images/battle_mode/corvus1.png'),
      require('#/images/battle_mode/corvus2.png'),
      require('#/images/battle_mode/corvus3.png'),
    ],
    banner: require('#/images/battle_mode/banner_corvus.png'),
    voter: require('#/images/battle_mode/voter_corvus.png'),
    wins: require('#/images/battle_mode/win_corvus.png'),
  },
};

/** Returns the pictures of a house for the battle. */
export const picturesOf = (house_id: string | undefined): Pictures => pictures[houseOf(house_id)?.name ?? 'delphinus'];

/** Returns the colour of a house for the frames around pictures. */
export const frameColour = (house_id: string | undefined, other = '#6200EE'): string =>
  houseOf(house_id)?.colours.main ?? other;

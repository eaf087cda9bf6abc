const boosters: Record<string, string> = {
  hZdTacZP6HgjLqWj658E: 'Stun',
  netFWTN0O8f0kmaGaYqg: 'Shield',
  '1yP2yroWDMmWCCtpu6xu': 'NeedForSpeed',
  lBE5P8Jchxjo99kYd1Io: 'Rocket',
  L1D5Zbb1m03w6xOyFoDR: 'Piggyback',
  '9hRudGDOxoiRf2JWHYnF': 'Swap',
  vrgSIQokB3ycJo1lNOPF: 'Leap',
  lBMRAoNaYfUXoSkrMD5z: 'Conjure',
  nDlDU3DysLnubkZFS09K: 'Diplomacy',
};

/** The running track's booster that comes with an avatar; the empty text for an avatar without one. */
export const ActBooster = (avatar?: string | null): string =>
  avatar && Object.hasOwn(boosters, avatar) ? (boosters[avatar] ?? '') : '';

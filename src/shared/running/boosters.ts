export type BoosterKind =
  | 'NeedForSpeed'
  | 'Leap'
  | 'Rocket'
  | 'Conjure'
  | 'Shield'
  | 'Piggyback'
  | 'Diplomacy'
  | 'Swap'
  | 'Stun'
  | 'Silence'
  | 'Heal';

export interface Booster {
  kind: BoosterKind;
  /** Id of the avatar that carries the booster. Records refer to the booster by it. */
  key: string;
  name: string;
  target: 'self' | 'other';
  /** Conditions for the target. */
  on?: {
    house?: 'own' | 'other';
    /** A runner under one of these boosters can't be a target. */
    not: readonly BoosterKind[];
    /** The target must be under this booster. */
    only?: BoosterKind;
    /** A target that has used one of these boosters today is still available. */
    despite: readonly BoosterKind[];
  };
  /** Text for the user of the booster, before and after the target's name. */
  used?: readonly [before: string, after: string];
  /** Text for the target, before and after the user's name. */
  felt?: readonly [before: string, after: string];
  /** Text for colleagues below the target's name, before and after the user's name. */
  seen?: readonly [before: string, after: string];
  /** Notification for the target, after the user's name: English, Thai. */
  notification?: readonly [en: string, th: string];
}

const marks = ['Stun', 'Piggyback', 'Swap', 'Heal', 'Silence', 'Diplomacy'] as const;

/** The eleven boosters, in the order of the avatars that carry them. */
export const boosters: readonly Booster[] = [
  { kind: 'NeedForSpeed', key: '1yP2yroWDMmWCCtpu6xu', name: 'Need for Speed', target: 'self' },
  { kind: 'Leap', key: 'vrgSIQokB3ycJo1lNOPF', name: 'Leap', target: 'self' },
  { kind: 'Rocket', key: 'lBE5P8Jchxjo99kYd1Io', name: 'Rocket', target: 'self' },
  { kind: 'Shield', key: 'netFWTN0O8f0kmaGaYqg', name: 'Shield', target: 'self' },
  {
    kind: 'Piggyback',
    key: 'L1D5Zbb1m03w6xOyFoDR',
    name: 'Piggyback',
    target: 'other',
    on: { house: 'own', not: ['Piggyback', 'Diplomacy'], despite: ['NeedForSpeed', 'Rocket', 'Leap'] },
    used: ['You’re piggybacked on ', ''],
    felt: ['', 'is piggybacked on you'],
    seen: ['Piggybacked by ', ''],
    notification: ['has piggybacked on you for the day', 'เกาะหลังคุณในวันนี้'],
  },
  {
    kind: 'Swap',
    key: '9hRudGDOxoiRf2JWHYnF',
    name: 'Swap',
    target: 'other',
    on: { house: 'other', not: marks, despite: ['NeedForSpeed', 'Rocket', 'Leap'] },
    used: ['You swapped with', ''],
    felt: ['You got swapped with ', ''],
    seen: ['Swapped with ', ''],
    notification: ['swapped their distance with you', 'ทำการสลับระยะทางกับคุณแล้ว'],
  },
  {
    kind: 'Stun',
    key: 'hZdTacZP6HgjLqWj658E',
    name: 'Stun',
    target: 'other',
    on: { house: 'other', not: marks, despite: ['NeedForSpeed', 'Rocket'] },
    used: ['You stunned', ''],
    felt: ['Stunned by ', ''],
    seen: ['Stunned by ', ''],
    notification: ['has stunned you', 'ใช้สตั้นใส่คุณใน Running Track'],
  },
  {
    kind: 'Heal',
    key: 'pWynuqrXG0EXZg7jaqVJ',
    name: 'Heal',
    target: 'other',
    on: { not: ['Heal'], only: 'Stun', despite: [] },
    used: ['You healed', ''],
    felt: ['You got healed by ', ''],
    seen: ['Healed by ', ''],
    notification: ['just healed you from a stun', 'ช่วยรักษาคุณจากการถูกสตั้น'],
  },
  {
    kind: 'Silence',
    key: '14E7ik421rg4bTU3WxTB',
    name: 'Silence',
    target: 'other',
    on: { house: 'other', not: marks, despite: [] },
    used: ['You silenced', ''],
    felt: ['You got silenced by ', ''],
    seen: ['Silenced by ', ''],
    notification: ["has silenced you. You can't use any boosters for the day", 'ทำให้คุณเป็นใบ้ไม่สามารถใช้บูสเตอร์ได้ในวันนี้'],
  },
  {
    kind: 'Diplomacy',
    key: 'nDlDU3DysLnubkZFS09K',
    name: 'Diplomacy',
    target: 'other',
    on: { house: 'other', not: marks, despite: [] },
    used: ['You attached with', '(+20% boost)'],
    felt: ['', 'attached with you (+20% boost)'],
    seen: ['Attached with ', '(+20% boost)'],
    notification: [
      'attached themselves with you for the day and you both earn a 1.2X distance multiplier',
      'เลือกคุณเป็นคู่หู โดยคุณจะได้รับระยะทางเพิ่มขึ้น 20% ในวันนี้',
    ],
  },
  { kind: 'Conjure', key: 'lBMRAoNaYfUXoSkrMD5z', name: 'Conjure', target: 'self' },
];

const byKey = new Map(boosters.map((booster) => [booster.key, booster]));
const byKind = new Map(boosters.map((booster) => [booster.kind, booster]));

export const boosterOf = (avatar: string | null | undefined): Booster | undefined => byKey.get(avatar ?? '');
export const kindOf = (avatar: string | null | undefined): BoosterKind | undefined => boosterOf(avatar)?.kind;
export const keyOf = (kind: BoosterKind): string => byKind.get(kind)?.key ?? '';

/** The avatar that every runner starts with. */
export const FIRST_AVATAR = keyOf('NeedForSpeed');

/**
 * Boosters that Conjure can draw. Of the boosters without a choice of target, a runner under a Piggyback can use only
 * these.
 */
export const speedUps = ['NeedForSpeed', 'Leap', 'Rocket'] as const satisfies readonly BoosterKind[];
export const isSpeedUp = (kind: BoosterKind | undefined): boolean => speedUps.some((one) => one === kind);

/** Boosters that link the days of two runners: a new measurement of either one changes both. */
const joining: readonly (BoosterKind | undefined)[] = ['Piggyback', 'Swap', 'Diplomacy'];
export const joinsDays = (kind: BoosterKind | undefined): boolean => joining.includes(kind);

/** Returns the booster's name for readers of older records; '' for Silence, Heal and avatars without a booster. */
export const ActBooster = (avatar?: string | null): string => {
  const kind = kindOf(avatar);
  return kind === undefined || kind === 'Silence' || kind === 'Heal' ? '' : kind;
};

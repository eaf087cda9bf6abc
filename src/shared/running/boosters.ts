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
  /** Id of the avatar that carries it: records know a booster by it. */
  key: string;
  name: string;
  target: 'self' | 'other';
  /** Whom it can be used on. */
  on?: {
    house?: 'own' | 'other';
    /** Marks of other runners that keep somebody out of reach. */
    not: readonly BoosterKind[];
    /** Without this mark there is nothing to do. */
    only?: BoosterKind;
    /** Own boosters of the day that do not keep somebody out of reach. */
    despite: readonly BoosterKind[];
  };
  /** What its user reads, around the other runner's name. */
  used?: readonly [before: string, after: string];
  /** What the other runner reads, around the user's name. */
  felt?: readonly [before: string, after: string];
  /** What colleagues read below the other runner's name, around the user's. */
  seen?: readonly [before: string, after: string];
  /** What the other runner is told at once, behind the user's name: English, Thai. */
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

/** What everybody starts with. */
export const FIRST_AVATAR = keyOf('NeedForSpeed');

/** What Conjure can turn into. A runner who is ridden can use these alone: the rider goes along. */
export const speedUps = ['NeedForSpeed', 'Leap', 'Rocket'] as const satisfies readonly BoosterKind[];
export const isSpeedUp = (kind: BoosterKind | undefined): boolean => speedUps.some((one) => one === kind);

/** These count the days of both runners together, as long as either phone measures them. */
const joining: readonly (BoosterKind | undefined)[] = ['Piggyback', 'Swap', 'Diplomacy'];
export const joinsDays = (kind: BoosterKind | undefined): boolean => joining.includes(kind);

/** The name by which older records' readers know a booster; the empty text for Silence, Heal and avatars without one. */
export const ActBooster = (avatar?: string | null): string => {
  const kind = kindOf(avatar);
  return kind === undefined || kind === 'Silence' || kind === 'Heal' ? '' : kind;
};

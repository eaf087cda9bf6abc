/** Somebody's place in the company's thanks, over all or for one company value. */
export interface Standing {
  count_hashtag?: number;
  orderGiven?: string;
  given?: number;
  alignmentGiven?: number;
  count_given_all?: number;
  orderReceived?: string;
  received?: number;
  alignmentReceived?: number;
  count_received_all?: number;
  orderRatio?: string;
  ratio?: number;
  alignmentRatio?: number;
  count_ratio_all?: number;
}

/** "all" first, then the company values by their names. */
export type Recognition = Readonly<Record<string, Standing>>;

export const ALL = 'all';

export interface Level {
  title: string;
  /** "1st"; "-" for somebody without a place. */
  rank: string;
  value: number;
  alignment: number;
  /** How many people have a place. */
  rank_all: number;
}

/** The three rankings of one entry. Whoever received nothing for a value still sees how often it was counted. */
export function levelsOf({ count_hashtag = 0, ...standing }: Standing = {}, key = ALL): Level[] {
  return [
    {
      title: 'Recognition Given',
      rank: standing.orderGiven || '-',
      value: standing.given ?? 0,
      alignment: standing.alignmentGiven ?? 0,
      rank_all: standing.count_given_all ?? 0,
    },
    {
      title: 'Recognition Received',
      rank: standing.orderReceived || '-',
      value: standing.received || (key === ALL ? 0 : count_hashtag),
      alignment: standing.alignmentReceived ?? 0,
      rank_all: standing.count_received_all ?? 0,
    },
    {
      title: 'Give-to-receive Ratio',
      rank: standing.orderRatio || '-',
      value: standing.ratio ?? 0,
      alignment: standing.alignmentRatio ?? 0,
      rank_all: standing.count_ratio_all ?? 0,
    },
  ];
}

/** "3rd" is 3; no rank is 0. */
export const rankNumber = (rank: string): number => Number.parseInt(rank, 10) || 0;

export interface Chip {
  key: string;
  label: string;
  count: number;
}

export const chipsOf = (recognition: Recognition): Chip[] =>
  Object.entries(recognition).map(([key, { count_hashtag = 0 }]) => {
    const name = key.charAt(0).toUpperCase() + key.slice(1);
    return { key, label: key === ALL ? `#${name}` : name, count: count_hashtag };
  });

/** A tap on the chosen chip leads back to all. */
export const onFilterSelected = (chosen: string, tapped: string): string => (tapped === chosen ? ALL : tapped);

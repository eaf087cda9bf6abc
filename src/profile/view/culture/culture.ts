/** A person's ranks in giving and receiving recognition, in total or for one company value. */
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

/** By company value; "all" comes first. */
export type Recognition = Readonly<Record<string, Standing>>;

export const ALL = 'all';

export interface Level {
  title: string;
  /** "1st", or "-" without a rank. */
  rank: string;
  value: number;
  alignment: number;
  /** Number of ranked people. */
  rank_all: number;
}

/**
 * Returns the three rankings. For a single company value without received recognition, its total count is shown
 * instead.
 */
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

/** Converts "3rd" to 3, and "-" to 0. */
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

/** A tap on the selected chip selects all values again. */
export const onFilterSelected = (chosen: string, tapped: string): string => (tapped === chosen ? ALL : tapped);

/** Recent recognition in the company, as the service returns it. */
export interface Summary {
  status: boolean;
  participation_rate30?: { total?: number; active?: number; rate?: number | string };
  recognition30?: { total?: number; hashtag?: number; value_aligned?: number | string };
  users?: { given?: number; received?: number; ratio?: string };
  hashtags?: ValueFigures[];
  /** The top givers of each company value, by its name. The inner keys are e-mail addresses as database keys. */
  topgiver?: Record<string, Record<string, unknown>>;
  /** Whether these figures have risen since the last visit. Added by the app. */
  up_participation_rate30?: boolean;
  up_value_aligned?: boolean;
  up_user_ratio?: boolean;
}

export interface ValueFigures {
  name: string;
  name_th?: string;
  names?: Record<string, string>;
  count?: number;
  particular?: Record<string, string>;
  /** From 0 to 10. */
  score?: number;
}

/** Recognitions that a member can give in a month, for the score. */
const PER_MEMBER = 6;

/** Rounds to one decimal place. */
const tenth = (figure: number) => Math.round(figure * 10) / 10;
const percent = (part: number, whole: number) => tenth((100 * part) / whole);

/** Score of a company value, from 0 to 10. */
export function calculateCoreValueScore(
  count: number,
  totalMembers: number,
  maxRecognitionsPerMember: number,
  numCoreValues: number,
): number {
  if (count < 0 || totalMembers <= 0 || maxRecognitionsPerMember <= 0 || numCoreValues <= 0) {
    throw new Error(
      'All input parameters must be positive numbers, and totalMembers, maxRecognitionsPerMember, and numCoreValues must be greater than zero.',
    );
  }
  return tenth(Math.min(10, (count / ((totalMembers * maxRecognitionsPerMember) / numCoreValues)) * 10));
}

/** If nothing was received, the service sends the number of given recognitions with an asterisk: "3*". */
const numberOfRatio = (ratio = ''): number => Number(ratio.replace('*', '')) || 0;

const rises = (before: unknown, after: unknown) => Number(before) < Number(after);

/** Returns the service's response with the figures that have risen since `last`, and a score for each value. */
export function withTrendsAndScores(answer: Summary, last: Summary | undefined, valueCount: number): Summary {
  const active = answer.participation_rate30?.active ?? 0;
  return {
    ...answer,
    up_participation_rate30:
      !last?.participation_rate30 || rises(last.participation_rate30.rate, answer.participation_rate30?.rate),
    up_value_aligned:
      !last?.recognition30 || rises(last.recognition30.value_aligned, answer.recognition30?.value_aligned),
    up_user_ratio: !last?.users || rises(last.users.ratio, answer.users?.ratio),
    hashtags: answer.hashtags?.map((value) => ({
      ...value,
      score: value.count ? calculateCoreValueScore(value.count, active, PER_MEMBER, valueCount) : 0,
    })),
  };
}

/** Adds a recognition that the user has just given; `hashtag` says whether it had a company value. */
export function withRecognition(summary: Summary, { hashtag }: { hashtag: boolean }): Summary {
  const { participation_rate30: part = {}, recognition30: all = {}, users = {} } = summary;
  const given = (users.given ?? 0) + 1;
  const ratio = users.received ? (given / users.received).toFixed(1) : `${given}*`;
  const isFirst = given === 1 && (part.active ?? 0) > 0;
  const givers = (part.total ?? 0) + 1;
  const rate = isFirst ? percent(givers, part.active ?? 0) : part.rate;
  const [total, tagged] = [(all.total ?? 0) + 1, (all.hashtag ?? 0) + (hashtag ? 1 : 0)];
  const value_aligned = percent(tagged, total);
  return {
    ...summary,
    users: { ...users, given, ratio },
    up_user_ratio: summary.up_user_ratio || numberOfRatio(users.ratio) < numberOfRatio(ratio),
    participation_rate30: isFirst ? { ...part, total: givers, rate } : part,
    up_participation_rate30: summary.up_participation_rate30 || (isFirst && rises(part.rate ?? 0, rate)),
    recognition30: { total, hashtag: tagged, value_aligned },
    up_value_aligned: summary.up_value_aligned || rises(all.value_aligned ?? 0, value_aligned),
  };
}

/** Returns the figures as they are displayed. */
export function figuresOf({ participation_rate30, recognition30, users }: Summary) {
  const rate = Number(participation_rate30?.rate) || 0;
  return {
    recognizing: `${tenth(rate)}%`,
    aligned: `${Math.round(Number(recognition30?.value_aligned) || 0)}%`,
    ratio: users?.ratio || '0',
    given: users?.given ?? 0,
    received: users?.received ?? 0,
  };
}

export type Climate = 'sunny' | 'partlyCloudy' | 'rainy' | 'stormy';

/** Above the first limit it's sunny, from the second on partly cloudy, from the third on rainy, else stormy. */
const grades = { recognizing: [70, 50, 30], aligned: [80, 60, 40], ratio: [1.5, 0.8, 0.5] } as const;

export function climateOf(figure: keyof typeof grades, value: number): Climate {
  const [sunny, cloudy, rainy] = grades[figure];
  if (value > sunny) return 'sunny';
  if (value >= cloudy) return 'partlyCloudy';
  return value >= rainy ? 'rainy' : 'stormy';
}

export const climatesOf = ({ participation_rate30, recognition30, users }: Summary) => ({
  recognizing: climateOf('recognizing', Number(participation_rate30?.rate) || 0),
  aligned: climateOf('aligned', Number(recognition30?.value_aligned) || 0),
  ratio: climateOf('ratio', numberOfRatio(users?.ratio)),
});

/** Something to read, as the card shows it: written for the user alone, or a part of a set for everybody. */
export interface Spark {
  class_id: string;
  title?: string;
  name?: string;
  /** By language; English stands in for the others. */
  [content: `content_${string}`]: string | undefined;
  /** Address of a picture to pass on; not every spark has one, and not in every language. */
  share_en?: string;
  share_th?: string;
  type?: string;
  img_spark_type?: string;
  /** What only sparks of a set have. */
  set?: string;
  star?: number;
}

/** A learning plan of which a lesson was delivered. */
export interface SkillPlan {
  set_name: string;
  /** Also that of the plan's document in `develop_skills`. */
  id: string;
  /** Lessons so far, today's included, and those of the whole plan. */
  delivered: number;
  total: number;
}

/** What the summary has to read today, with what came before. */
export interface Sparks {
  /** The oldest first. */
  sparks: readonly Spark[];
  /** Place of today's. */
  spark_index: number;
  plan?: SkillPlan;
  /** Today's comes alone, from a set for everybody: the card reads the others. Else all were written for the user. */
  isOfSet?: boolean;
}

export const contentOf = (spark: Spark, language: string): string =>
  spark[`content_${language}`] || spark.content_en || '';

export const shareOf = (spark: Spark, language: string): string | undefined =>
  language === 'th' ? spark.share_th : spark.share_en;

/** A short text to read, written for one user or part of a set for everyone. */
export interface Spark {
  class_id: string;
  title?: string;
  name?: string;
  /** HTML by language. Languages without a text show the English one. */
  [content: `content_${string}`]: string | undefined;
  /** URL of a picture to share. Some sparks have none, or not in every language. */
  share_en?: string;
  share_th?: string;
  type?: string;
  img_spark_type?: string;
  /** Only sparks of a set have `set` and `star`. */
  set?: string;
  star?: number;
}

/** The learning plan to which today's lesson belongs. */
export interface SkillPlan {
  set_name: string;
  /** Id of the plan's document in `develop_skills`. */
  id: string;
  /** Number of lessons delivered so far, today's included, and in the whole plan. */
  delivered: number;
  total: number;
}

/** Today's spark and the earlier ones. */
export interface Sparks {
  /** Oldest first. */
  sparks: readonly Spark[];
  /** Index of today's spark. */
  spark_index: number;
  plan?: SkillPlan;
  /**
   * Today's spark belongs to a set for everyone. `sparks` then contains only this one, and the card loads the others.
   */
  isOfSet?: boolean;
}

export const contentOf = (spark: Spark, language: string): string =>
  spark[`content_${language}`] || spark.content_en || '';

export const shareOf = (spark: Spark, language: string): string | undefined =>
  language === 'th' ? spark.share_th : spark.share_en;

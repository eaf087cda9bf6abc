import { useState } from 'react';
import type { Spark, Sparks } from './spark';

/** The spark on show, and the ways to its neighbours; none at an end of the list. */
export interface SparkPager {
  spark: Spark | undefined;
  before?: () => void;
  next?: () => void;
}

export function useSparkPager({ sparks, spark_index }: Sparks): SparkPager {
  /** Steps from today's: those before it may come later. */
  const [turned, setTurned] = useState(0);
  const index = spark_index + turned;
  return {
    spark: sparks[index],
    before: index > 0 ? () => setTurned(turned - 1) : undefined,
    next: index < sparks.length - 1 ? () => setTurned(turned + 1) : undefined,
  };
}

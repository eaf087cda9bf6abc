import { useState } from 'react';
import type { Spark, Sparks } from './spark';

/** The current spark, and functions that show its neighbours. They are undefined at the ends of the list. */
export interface SparkPager {
  spark: Spark | undefined;
  before?: () => void;
  next?: () => void;
}

export function useSparkPager({ sparks, spark_index }: Sparks): SparkPager {
  /** Offset from today's spark. Earlier sparks may load later and shift the indexes. */
  const [turned, setTurned] = useState(0);
  const index = spark_index + turned;
  return {
    spark: sparks[index],
    before: index > 0 ? () => setTurned(turned - 1) : undefined,
    next: index < sparks.length - 1 ? () => setTurned(turned + 1) : undefined,
  };
}

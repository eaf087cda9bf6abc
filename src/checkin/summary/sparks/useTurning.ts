import { useState } from 'react';
import type { Spark, Sparks } from './spark';

/** The spark on show, and the ways to its neighbours; none at an end of the list. */
export interface Turning {
  spark: Spark | undefined;
  before?: () => void;
  next?: () => void;
}

export function useTurning({ sparks, spark_index }: Sparks): Turning {
  const [index, setIndex] = useState(spark_index);
  return {
    spark: sparks[index],
    before: index > 0 ? () => setIndex(index - 1) : undefined,
    next: index < sparks.length - 1 ? () => setIndex(index + 1) : undefined,
  };
}

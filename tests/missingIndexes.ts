import type { FullConfig } from '@playwright/test';
import { Company } from './company';

/** A query that a real project refuses can fail unseen, where the app goes on without its answer: the run fails then. */
export default async ({ projects }: FullConfig): Promise<void> => {
  const cloud = process.env.CLOUD_URL ?? projects[0]?.use.baseURL ?? '';
  const indexes = await new Company(cloud, 'demo').missedIndexes();
  if (indexes.length > 0) throw new Error(indexes.join('\n'));
};

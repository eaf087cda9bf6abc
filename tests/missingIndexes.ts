import type { FullConfig } from '@playwright/test';
import { Company } from './company';

/**
 * Fails the run if a query lacks an index. A real project would reject it, but the app may go on without its result.
 */
export default async ({ projects }: FullConfig): Promise<void> => {
  const cloud = process.env.CLOUD_URL ?? projects[0]?.use.baseURL ?? '';
  const indexes = await new Company(cloud, 'demo').missedIndexes();
  if (indexes.length > 0) throw new Error(indexes.join('\n'));
};

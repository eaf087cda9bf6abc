import type { FullConfig } from '@playwright/test';
import { Company } from './company';

/**
 * Fails the run if a request lacked an index or a security rule. A real project would reject it, but the app may go on
 * without its result.
 */
export default async ({ projects }: FullConfig): Promise<void> => {
  const cloud = process.env.CLOUD_URL ?? projects[0]?.use.baseURL ?? '';
  const rejections = await new Company(cloud, 'demo').rejections();
  if (rejections.length > 0) throw new Error(rejections.join('\n'));
};

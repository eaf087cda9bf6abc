import { sendOnce } from '#/shared/records/orders';
import type { Posting } from '#/shared/records/postings';

/** Sends thanks, once. Ends when the cloud has them, and fails where it refuses them. */
export async function give(thanks: Omit<Posting, 'kind'>): Promise<void> {
  if ((await sendOnce({ kind: 'thanks', ...thanks })) !== 'done') throw new Error('The thanks were refused');
}

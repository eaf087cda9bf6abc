import type { UserRow } from '#/app/models';
import { decideOnce } from '#/shared/records/decideOnce';
import { Refusal } from '#/shared/records/deliver';
import { countDocuments, followDocument, readDocument, setDocument } from '#/shared/records/documents';
import type { Telling } from '#/shared/records/following';
import { postPath, votePath } from '#/shared/records/posts';
import { userTime } from '#/shared/time';
import { type Post, type PostRecord, receiptPath, receiptsPath, type Vote } from '../records';

/** Tells null once a post is gone. */
export const followPost = (id: string, ...[tell, fail]: Telling<Post | null>) =>
  followDocument<PostRecord>(postPath(id), (data) => tell(data && { ...data, id }), fail);

export const saveReceipt = (id: string, { email, company, timezone }: UserRow): Promise<void> =>
  setDocument(receiptPath(id, email), { email, company, read_date: userTime(timezone) });

export const countReceipts = (id: string): Promise<number> => countDocuments(receiptsPath(id));

/** What cannot be removed now stays: it does not go later, when nobody expects it any more. */
export const removePost = (id: string): Promise<void> =>
  decideOnce(async ({ read, update }) => {
    const post = await read<PostRecord>(postPath(id));
    if (post && post.delete !== true) update(postPath(id), { delete: true });
  });

export const followVote = (post: string, email: string, ...telling: Telling<Vote | null>) =>
  followDocument<Vote>(votePath(post, email), ...telling);

export class PostGone extends Refusal {}

/** What somebody has answered before a post was removed is not wanted any more. */
export async function refuseRemoved(id: string): Promise<void> {
  const post = await readDocument<PostRecord>(postPath(id));
  if (!post || post.delete === true) throw new PostGone('The post is gone');
}

/** Nobody votes twice, on whatever phone. */
export async function saveVote(post: string, email: string, vote: Vote): Promise<void> {
  await refuseRemoved(post);
  await decideOnce(async (transaction) => {
    const path = votePath(post, email);
    const given = await transaction.read<Vote>(path);
    if (!given) transaction.set(path, { ...vote });
    else if (given.vote !== vote.vote) throw new Refusal('There is a vote already');
  });
}

import { findDocuments, inTransaction, removeDocument, setDocument } from '#/shared/records/documents';
import { postPath } from '#/shared/records/posts';
import { type PostRecord, type TickRecord, tickPath, ticksPath } from '../../records';
import { agrees, tallyOf } from './tally';

export const saveTick = (post: string, tick: TickRecord, isTicked: boolean): Promise<void> => {
  const path = tickPath(post, tick.email, tick.vote);
  return isTicked ? setDocument(path, { ...tick }) : removeDocument(path);
};

/** Counts everybody's ticks anew: two who finish in the same moment, or one who ticks on two phones, count right. */
export const recount = (post: string): Promise<void> =>
  inTransaction(async (transaction) => {
    const record = await transaction.read<PostRecord>(postPath(post));
    // Read after the post: who ticks later counts again, and finds the post changed.
    const ticks = (await findDocuments<TickRecord>(ticksPath(post))).map(({ data }) => data);
    if (record && !agrees(record, ticks)) transaction.update(postPath(post), tallyOf(record, ticks));
  });

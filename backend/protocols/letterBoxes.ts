import type { DataSet } from '../data/dataSet';
import { DocumentError } from '../data/documentError';
import type { DocumentQuery } from '../data/documentQuery';
import type { DocumentWrite } from '../data/documentWrite';

/**
 * Many companies have rules that let phones only add to some places: whoever looks there, or changes what is there, is
 * refused. A data set keeps these so where its value `letter_boxes` is set. The back end itself may do everything.
 */
const isKept = (set: DataSet): boolean => Boolean(set.tree.at(['letter_boxes']));

const collections = [
  'redeem_rewards_all',
  'sessionfeedback',
  'newemployeefeedback',
  'classrooms_gift',
  'here_point_remove',
  'develop_skills',
];
/** Below whatever document. */
const BELOW = 'log';

function isDocumentBox({ documents }: DataSet, name: string): boolean {
  const [collection = '', , below] = name.slice(documents.root.length + 1).split('/');
  return below === undefined ? collections.includes(collection) : below === BELOW;
}

const refuse = (): never => {
  throw new DocumentError('PERMISSION_DENIED', 'Missing or insufficient permissions.');
};

export function letLookAt(set: DataSet, names: readonly string[]): void {
  if (isKept(set) && names.some((name) => isDocumentBox(set, name))) refuse();
}

export function letSearch(set: DataSet, parent: string, { from }: DocumentQuery): void {
  const { collectionId = '', allDescendants } = from?.[0] ?? {};
  if (allDescendants ? isKept(set) && [...collections, BELOW].includes(collectionId) : false) refuse();
  letLookAt(set, [`${parent}/${collectionId}/any`]);
}

export function letWrite(set: DataSet, writes: readonly DocumentWrite[]): void {
  if (!isKept(set)) return;
  for (const { update, delete: gone, verify } of writes) {
    const name = update?.name ?? gone ?? verify ?? '';
    if (isDocumentBox(set, name) && (!update || set.documents.get(name))) refuse();
  }
}

const inTree = ['users_update3', 'redeem_rewards'];

export const isTreeBox = (set: DataSet, [place = '']: readonly string[]): boolean =>
  inTree.includes(place) && isKept(set);

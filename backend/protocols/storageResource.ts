import type { DataSet } from '../data/dataSet';
import type { StoredFile } from '../data/files';

/** A file's metadata as the SDK expects it. It builds the download URL from `downloadTokens`. */
export const resourceOf = (set: DataSet, name: string, file: StoredFile) => ({
  ...file.details,
  contentType: file.details.contentType ?? 'application/octet-stream',
  name,
  bucket: set.bucket,
  generation: String(Date.parse(file.updated)),
  metageneration: '1',
  size: String(file.size),
  timeCreated: file.created,
  updated: file.updated,
  md5Hash: file.md5,
  downloadTokens: file.token,
});

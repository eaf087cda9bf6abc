import type { Doc } from '../../data/document';
import { formatVersion } from '../../data/version';

export const documentOnWire = ({ name, fields, created, updated }: Doc) => ({
  name,
  fields,
  createTime: formatVersion(created),
  updateTime: formatVersion(updated),
});

/** Marks a place in a stream. The client hands it back after a break; nothing here depends on it. */
export const tokenOf = (number: number): string => Buffer.from(String(number)).toString('base64');

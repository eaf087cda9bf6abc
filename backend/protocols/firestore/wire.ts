import type { Doc } from '../../data/document';
import { formatVersion } from '../../data/version';

export const documentOnWire = ({ name, fields, created, updated }: Doc) => ({
  name,
  fields,
  createTime: formatVersion(created),
  updateTime: formatVersion(updated),
});

/** A resume token. Clients send it back after a disconnect, but the server ignores it. */
export const tokenOf = (number: number): string => Buffer.from(String(number)).toString('base64');

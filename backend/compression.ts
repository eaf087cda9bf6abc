import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** Ways to make bytes travel faster, by the names that requests use. They work beside the server, which goes on answering. */
export const compressors = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, {
      params: { [constants.BROTLI_PARAM_QUALITY]: 9, [constants.BROTLI_PARAM_SIZE_HINT]: bytes.length },
    }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes),
};
export type Encoding = keyof typeof compressors;

/** The first of them that somebody takes. */
export function encodingFor({ headers }: IncomingMessage, offered: readonly Encoding[]): Encoding | undefined {
  const names = String(headers['accept-encoding']).split(/[\s,;]+/);
  return offered.find((name) => names.includes(name));
}

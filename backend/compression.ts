import type { IncomingMessage } from 'node:http';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

/** Compressors by `Content-Encoding`. They run in Node's thread pool, so the server keeps answering. */
export const compressors = {
  br: (bytes: Buffer) =>
    promisify(brotliCompress)(bytes, {
      params: { [constants.BROTLI_PARAM_QUALITY]: 9, [constants.BROTLI_PARAM_SIZE_HINT]: bytes.length },
    }),
  gzip: (bytes: Buffer) => promisify(gzip)(bytes),
};
export type Encoding = keyof typeof compressors;

/** The first of the `offered` encodings that the client accepts. */
export function encodingFor({ headers }: IncomingMessage, offered: readonly Encoding[]): Encoding | undefined {
  const names = String(headers['accept-encoding']).split(/[\s,;]+/);
  return offered.find((name) => names.includes(name));
}

import { existsSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
import { hosting } from '../../firebase.json';
import { compressors, type Encoding, encodingFor } from '../compression';
import { decodePart, type Exchange, HttpError, sendBytes, sendText } from '../http';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.gif': 'image/gif',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.m4a': 'audio/mp4',
  '.map': 'application/json',
  '.mp3': 'audio/mpeg',
  '.mp4': 'video/mp4',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.wav': 'audio/wav',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const COMPRESSIBLE = new Set([
  '.css',
  '.html',
  '.ico',
  '.js',
  '.json',
  '.map',
  '.svg',
  '.ttf',
  '.txt',
  '.wasm',
  '.wav',
]);

const NOT_BUILT =
  '<!doctype html><title>Brevola</title><p>The browser version is not built yet: <code>npm start</code> builds it.';
const YEAR = 'public, max-age=31536000, immutable';

/** As the hosting sends it, so that the journeys fail if the app needs a script that it forbids. */
const SECURITY_POLICY = hosting.headers.flatMap(({ headers }) => headers).find(({ key }) => key.endsWith('-Policy'));

/** Whether the file name contains a hash of the content: such a file never changes. */
const isNamedByContent = (path: string) => /[.-][0-9a-f]{32}[.@]/.test(path);

const isFile = (path: string) => statSync(path, { throwIfNoEntry: false })?.isFile() ?? false;

/** Sends a file of the built browser version. The URL of a scene has no file: it gets `index.html`. */
export async function sendApp(exchange: Exchange, folder: string): Promise<void> {
  const { request, response, url } = exchange;
  if (request.method !== 'GET' && request.method !== 'HEAD')
    throw new HttpError(405, `Method not allowed: ${request.method}`);
  const path = normalize(decodePart(url.pathname));
  if (path.includes('\0')) throw new HttpError(400, 'Not a valid URL');
  const isScene = !extname(path) && !isFile(join(folder, path));
  const file = join(folder, isScene ? 'index.html' : path);
  if (isFile(file)) await sendAppFile(exchange, file);
  else if (isScene) sendText(response, 200, 'text/html', NOT_BUILT);
  else throw new HttpError(404, `Nothing at ${path}`);
}

async function sendAppFile(exchange: Exchange, file: string): Promise<void> {
  const { request, response } = exchange;
  const type = extname(file);
  const encoding = COMPRESSIBLE.has(type) ? encodingFor(request, ['br', 'gzip']) : undefined;
  // If the disk is full, the file is sent uncompressed.
  const compressed = encoding && (await compressedFile(file, encoding).catch(() => undefined));
  response.setHeader('Content-Type', TYPES[type] ?? 'application/octet-stream');
  response.setHeader('Cache-Control', type === '.html' ? 'no-store' : isNamedByContent(file) ? YEAR : 'no-cache');
  if (type === '.html' && SECURITY_POLICY) response.setHeader(SECURITY_POLICY.key, SECURITY_POLICY.value);
  response.appendHeader('Vary', 'Accept-Encoding');
  if (encoding && compressed) response.setHeader('Content-Encoding', encoding);
  await sendBytes(exchange, compressed ?? file);
}

const inProgress = new Map<string, Promise<string>>();

/** Returns the path of the compressed file, which is created once, next to the original. */
function compressedFile(file: string, encoding: Encoding): Promise<string> {
  const target = `${file}.${encoding}`;
  if (existsSync(target) && statSync(target).mtimeMs >= statSync(file).mtimeMs) return Promise.resolve(target);
  const work = inProgress.get(target) ?? compress(file, encoding, target).finally(() => inProgress.delete(target));
  inProgress.set(target, work);
  return work;
}

async function compress(file: string, encoding: Encoding, target: string): Promise<string> {
  const bytes = await compressors[encoding](readFileSync(file));
  const unfinished = `${target}.${process.pid}`;
  writeFileSync(unfinished, bytes);
  renameSync(unfinished, target);
  return target;
}

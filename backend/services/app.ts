import { existsSync, readFileSync, renameSync, statSync, writeFileSync } from 'node:fs';
import { extname, join, normalize } from 'node:path';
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
const SHRINKS = new Set(['.css', '.html', '.ico', '.js', '.json', '.map', '.svg', '.ttf', '.txt', '.wasm', '.wav']);

const NOT_BUILT =
  '<!doctype html><title>Brevola</title><p>The browser version is not built yet: <code>npm start</code> builds it.';
const YEAR = 'public, max-age=31536000, immutable';

/** What the build names after its content never changes. */
const isNamedByContent = (path: string) => /[.-][0-9a-f]{32}\./.test(path);

const isFile = (path: string) => statSync(path, { throwIfNoEntry: false })?.isFile() ?? false;

/** The built browser version. A scene's own address has no file: there the app itself opens. */
export async function sendApp(exchange: Exchange, folder: string): Promise<void> {
  const { request, response, url } = exchange;
  if (request.method !== 'GET' && request.method !== 'HEAD')
    throw new HttpError(405, `Nothing takes ${request.method} here`);
  const path = normalize(decodePart(url.pathname));
  if (path.includes('\0')) throw new HttpError(400, 'Not a valid address');
  const isScene = !extname(path) && !isFile(join(folder, path));
  const file = join(folder, isScene ? 'index.html' : path);
  if (isFile(file)) await sendAppFile(exchange, file);
  else if (isScene) sendText(response, 200, 'text/html', NOT_BUILT);
  else throw new HttpError(404, `Nothing at ${path}`);
}

async function sendAppFile(exchange: Exchange, file: string): Promise<void> {
  const { request, response } = exchange;
  const type = extname(file);
  const encoding = SHRINKS.has(type) ? encodingFor(request, ['br', 'gzip']) : undefined;
  // A full disk makes the app slower to load, not impossible.
  const small = encoding && (await packed(file, encoding).catch(() => undefined));
  response.setHeader('Content-Type', TYPES[type] ?? 'application/octet-stream');
  response.setHeader('Cache-Control', type === '.html' ? 'no-store' : isNamedByContent(file) ? YEAR : 'no-cache');
  response.appendHeader('Vary', 'Accept-Encoding');
  if (encoding && small) response.setHeader('Content-Encoding', encoding);
  await sendBytes(exchange, small ?? file);
}

const atWork = new Map<string, Promise<string>>();

/** The compressed file, which is made once and then lies beside the original. */
function packed(file: string, encoding: Encoding): Promise<string> {
  const target = `${file}.${encoding}`;
  if (existsSync(target) && statSync(target).mtimeMs >= statSync(file).mtimeMs) return Promise.resolve(target);
  const work = atWork.get(target) ?? pack(file, encoding, target).finally(() => atWork.delete(target));
  atWork.set(target, work);
  return work;
}

async function pack(file: string, encoding: Encoding, target: string): Promise<string> {
  const bytes = await compressors[encoding](readFileSync(file));
  const unfinished = `${target}.${process.pid}`;
  writeFileSync(unfinished, bytes);
  renameSync(unfinished, target);
  return target;
}

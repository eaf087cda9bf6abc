import { randomUUID } from 'node:crypto';
import type { DataSet } from '../data/dataSet';
import type { FileDetails, StoredFile } from '../data/files';
import { type Exchange, HttpError, parseObject, readBody, sendJson } from '../http';
import { after } from '../timers';
import { resourceOf } from './storageResource';

/** A resumable upload, which the client sends in chunks. */
interface Upload {
  path: string;
  details: FileDetails;
  parts: Buffer[];
  size: number;
  file?: StoredFile;
}

const uploads = new Map<string, Upload>();
const MAX_MEGABYTES = 256;
const HOUR = 3_600_000;

export async function answerUpload(exchange: Exchange, set: DataSet): Promise<void> {
  const { request, response, url } = exchange;
  const body = await readBody(request, MAX_MEGABYTES);
  const path = url.searchParams.get('name') ?? '';
  const command = String(request.headers['x-goog-upload-command'] ?? '');
  if (request.headers['x-goog-upload-protocol'] === 'multipart') {
    const { details, bytes } = splitParts(body, request.headers['content-type'] ?? '');
    sendJson(response, 200, resourceOf(set, path, store(set, path, bytes, details)));
  } else if (command === 'start') begin(exchange, path, body);
  else proceed(exchange, set, command, body);
}

function begin({ request, response, url }: Exchange, path: string, body: Buffer): void {
  const id = randomUUID();
  uploads.set(id, { path, details: parseObject(body.toString()), parts: [], size: 0 });
  after(HOUR, () => uploads.delete(id));
  const query = new URLSearchParams({ name: path, upload_id: id });
  response
    .writeHead(200, {
      'X-Goog-Upload-Status': 'active',
      'X-Goog-Upload-Chunk-Granularity': '262144',
      'X-Goog-Upload-URL': `http://${request.headers.host}${url.pathname}?${query}`,
    })
    .end();
}

function proceed({ request, response, url }: Exchange, set: DataSet, command: string, body: Buffer): void {
  const id = url.searchParams.get('upload_id') ?? '';
  const upload = uploads.get(id);
  if (!upload) throw new HttpError(404, 'Unknown upload');
  if (command === 'cancel') {
    uploads.delete(id);
    response.writeHead(200, { 'X-Goog-Upload-Status': 'cancelled' }).end();
    return;
  }
  if (command.includes('upload') && !upload.file) {
    // If a response was lost, the client sends the chunk again: skip the bytes that are stored already.
    const stored = upload.size - Number(request.headers['x-goog-upload-offset']);
    if (!(stored >= 0)) throw new HttpError(400, 'Wrong offset');
    const piece = body.subarray(stored);
    upload.parts.push(piece);
    upload.size += piece.length;
  }
  if (command.includes('finalize') && !upload.file) {
    upload.file = store(set, upload.path, Buffer.concat(upload.parts), upload.details);
    upload.parts = [];
  }
  response.setHeader('X-Goog-Upload-Status', upload.file ? 'final' : 'active');
  response.setHeader('X-Goog-Upload-Size-Received', upload.size);
  sendJson(response, 200, upload.file ? resourceOf(set, upload.path, upload.file) : {});
}

function store(set: DataSet, path: string, bytes: Buffer, sent: FileDetails): StoredFile {
  if (!path) throw new HttpError(400, 'The upload names no file');
  const { cacheControl, contentDisposition, contentEncoding, contentLanguage, contentType, metadata } = sent;
  const details = { cacheControl, contentDisposition, contentEncoding, contentLanguage, contentType, metadata };
  return set.files.write(path, bytes, details, new Date(set.clock.now()).toISOString());
}

const HEADERS_END = '\r\n\r\n';

/** Splits a multipart upload: the metadata as JSON, then the file's bytes. */
function splitParts(body: Buffer, contentType: string): { details: FileDetails; bytes: Buffer } {
  const [, boundary] = /boundary=([^;]+)/.exec(contentType) ?? [];
  const end = `\r\n--${boundary}`;
  const detailsStart = body.indexOf(HEADERS_END) + HEADERS_END.length;
  const detailsEnd = body.indexOf(end, detailsStart);
  const bytesStart = body.indexOf(HEADERS_END, detailsEnd) + HEADERS_END.length;
  const bytesEnd = body.lastIndexOf(end);
  if (!boundary || detailsEnd < 0 || bytesEnd < bytesStart)
    throw new HttpError(400, 'The upload does not have two parts');
  return {
    details: parseObject(body.toString('utf8', detailsStart, detailsEnd)),
    bytes: body.subarray(bytesStart, bytesEnd),
  };
}

import { createReadStream, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { pipeline } from 'node:stream/promises';

export interface Exchange {
  request: IncomingMessage;
  response: ServerResponse;
  url: URL;
}

/** An error that is sent to the client with this HTTP status. */
export class HttpError extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

const MEGABYTE = 1 << 20;

export async function readBody(request: IncomingMessage, megabytes = 16): Promise<Buffer> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request as AsyncIterable<Buffer>) {
    size += part.length;
    if (size > megabytes * MEGABYTE) throw new HttpError(413, `The request body exceeds ${megabytes} MB`);
    parts.push(part);
  }
  return Buffer.concat(parts);
}

/** Parses a JSON object. An empty text counts as an empty object. */
export function parseObject<Content extends object>(text: string): Content {
  try {
    const content: unknown = JSON.parse(text || '{}');
    if (typeof content === 'object' && content !== null) return content as Content;
  } catch {
    // Rejected below, like JSON that is not an object.
  }
  throw new HttpError(400, 'The request body is not a JSON object');
}

export function decodePart(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    throw new HttpError(400, `Not a valid URL: ${part}`);
  }
}

export function sendJson(response: ServerResponse, status: number, content: unknown): void {
  sendText(response, status, 'application/json', JSON.stringify(content));
}

export function sendText(response: ServerResponse, status: number, type: string, text: string | Buffer): void {
  const length = Buffer.byteLength(text);
  response.writeHead(status, { 'Content-Type': `${type}; charset=utf-8`, 'Content-Length': length }).end(text);
}

/** Sends bytes, or a file by its path. Supports range requests, which audio and video players need. */
export async function sendBytes({ request, response }: Exchange, content: Buffer | string): Promise<void> {
  const size = typeof content === 'string' ? statSync(content).size : content.length;
  const [, first, last] = /^bytes=(\d+)-(\d*)$/.exec(request.headers.range ?? '') ?? [];
  const start = Number(first ?? 0);
  const end = Math.min(Number(last || size), size - 1);
  const isPart = first !== undefined && start <= end;
  response.setHeader('Accept-Ranges', 'bytes');
  response.setHeader('Content-Length', isPart ? end - start + 1 : size);
  if (isPart) response.setHeader('Content-Range', `bytes ${start}-${end}/${size}`);
  response.writeHead(isPart ? 206 : 200);
  if (request.method === 'HEAD') response.end();
  else if (typeof content !== 'string') response.end(isPart ? content.subarray(start, end + 1) : content);
  else
    await pipeline(createReadStream(content, isPart ? { start, end } : {}), response).catch(() => response.destroy());
}

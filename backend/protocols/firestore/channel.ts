import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import { parseObject } from '../../http';
import { after, every } from '../../timers';

/** Handles the messages of one channel. */
export interface Stream {
  message(content: object): void;
  closed(): void;
}

const SECOND = 1000;
export const KEEP_ALIVE = 30 * SECOND;
const BACK_CHANNEL_TIMEOUT = 60 * SECOND;
/** Characters. After that a response ends, and the client opens the next one. */
const MAX_RESPONSE = 4 << 20;
/** Messages that can wait for a missing earlier one. */
const MAX_EARLY = 1000;

/** Formats a chunk of a response. Its length counts UTF-16 units, as the client does. */
export function frame(content: unknown): string {
  const text = JSON.stringify(content);
  return `${text.length}\n${text}`;
}

/**
 * A connection to one client with WebChannel, the protocol of Firestore's browser SDK: long HTTP requests that carry
 * the listeners and writes. One request stays open for the server's messages (the back channel); the client sends its
 * own messages in others.
 */
export class Channel {
  readonly id = randomUUID().replaceAll('-', '');
  stream?: Stream;
  private open = true;
  private lastId = 0;
  private sentId = 0;
  private unconfirmed: [id: number, content: unknown[]][] = [];
  private back?: ServerResponse;
  private endsAfterFirst = false;
  private written = 0;
  private flushIsDue = false;
  private nextMessage = 0;
  private readonly early = new Map<number, string>();
  private keepAlive?: NodeJS.Timeout;
  private orphaned?: NodeJS.Timeout;

  constructor(private readonly onEnd: () => void) {
    this.awaitBackChannel();
  }

  send(message: object): void {
    this.queue([message]);
  }

  /** Sends an error, after which the client closes the channel. */
  fail(error: object): void {
    this.queue([error]);
  }

  /** Sends all messages of one turn of the event loop in one chunk. */
  private queue(content: unknown[]): void {
    if (!this.open) return;
    this.unconfirmed.push([++this.lastId, content]);
    if (this.flushIsDue) return;
    this.flushIsDue = true;
    queueMicrotask(() => {
      this.flushIsDue = false;
      this.flush();
    });
  }

  private flush(): void {
    const due = this.unconfirmed.filter(([id]) => id > this.sentId);
    if (!this.back || due.length === 0) return;
    this.sentId = this.lastId;
    const text = frame(due);
    this.written += text.length;
    this.back.write(text);
    if (this.endsAfterFirst || this.written > MAX_RESPONSE) this.releaseBack();
  }

  /** Processes messages in the order of their numbers: repeated ones are dropped, early ones wait. */
  receive(form: URLSearchParams): void {
    const first = Number(form.get('ofs') ?? 0);
    for (let i = 0; i < Number(form.get('count') ?? 0) && i < MAX_EARLY; i++) {
      if (first + i >= this.nextMessage) this.early.set(first + i, form.get(`req${i}___data__`) ?? '');
    }
    for (let text = this.early.get(this.nextMessage); text !== undefined; text = this.early.get(this.nextMessage)) {
      this.early.delete(this.nextMessage++);
      if (text && this.open) this.stream?.message(parseObject(text));
    }
    if (this.early.size > MAX_EARLY) this.end();
  }

  confirm(id: number): void {
    this.unconfirmed = this.unconfirmed.filter(([one]) => one > id);
  }

  /** The response to each request with messages: whether a back channel is open, and the last message id sent. */
  status(): string {
    return frame([this.back ? 1 : 0, this.sentId, 0]);
  }

  attachBack(response: ServerResponse, endsAfterFirst: boolean, confirmed: number): void {
    this.releaseBack();
    clearTimeout(this.orphaned);
    this.confirm(confirmed);
    this.sentId = confirmed;
    this.back = response;
    this.endsAfterFirst = endsAfterFirst;
    this.written = 0;
    response.writeHead(200, { 'Content-Type': 'text/plain; charset=utf-8', 'Cache-Control': 'no-store' });
    response.flushHeaders();
    // Without an immediate byte the client assumes a buffering proxy, and falls back to polling.
    if (!endsAfterFirst && this.unconfirmed.length === 0) this.queue(['noop']);
    response.on('close', () => {
      if (this.back === response) this.releaseBack();
    });
    this.keepAlive = every(KEEP_ALIVE - 5 * SECOND, () => this.queue(['noop']));
    this.flush();
  }

  private releaseBack(): void {
    clearInterval(this.keepAlive);
    this.back?.end();
    this.back = undefined;
    if (this.open) this.awaitBackChannel();
  }

  private awaitBackChannel(): void {
    clearTimeout(this.orphaned);
    this.orphaned = after(BACK_CHANNEL_TIMEOUT, () => this.end());
  }

  /** Makes the client reconnect at once. Otherwise it notices the closed channel only after up to 15 seconds. */
  stop(): void {
    this.queue(['stop']);
    this.flush();
    this.end();
  }

  end(): void {
    if (!this.open) return;
    this.open = false;
    clearTimeout(this.orphaned);
    this.releaseBack();
    this.stream?.closed();
    this.onEnd();
  }
}

import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import { parseObject } from '../../http';
import { after, every } from '../../timers';

/** What answers the messages of one channel. */
export interface Stream {
  message(content: object): void;
  closed(): void;
}

const SECOND = 1000;
export const KEEP_ALIVE = 30 * SECOND;
const WITHOUT_BACK_CHANNEL = 60 * SECOND;
/** Then a reply ends, and the client asks for the next one. */
const LONGEST_REPLY = 4 << 20;
/** Messages that wait for one that never comes. */
const MOST_EARLY = 1000;

/** A piece of a reply. Its length counts UTF-16 units, as the client's text does. */
export function frame(content: unknown): string {
  const text = JSON.stringify(content);
  return `${text.length}\n${text}`;
}

/** Messages to and from one client, over a chain of HTTP requests: one open for the answers, others for what is sent. */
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

  /** Reports an error; the client then closes the channel itself. */
  fail(error: object): void {
    this.queue([error]);
  }

  /** All that one turn of the event loop queues travels in one piece. */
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
    if (this.endsAfterFirst || this.written > LONGEST_REPLY) this.releaseBack();
  }

  /** Messages are numbered over all requests: repeated ones are dropped, early ones wait. */
  receive(form: URLSearchParams): void {
    const first = Number(form.get('ofs') ?? 0);
    for (let i = 0; i < Number(form.get('count') ?? 0) && i < MOST_EARLY; i++) {
      if (first + i >= this.nextMessage) this.early.set(first + i, form.get(`req${i}___data__`) ?? '');
    }
    for (let text = this.early.get(this.nextMessage); text !== undefined; text = this.early.get(this.nextMessage)) {
      this.early.delete(this.nextMessage++);
      if (text && this.open) this.stream?.message(parseObject(text));
    }
    if (this.early.size > MOST_EARLY) this.end();
  }

  confirm(id: number): void {
    this.unconfirmed = this.unconfirmed.filter(([one]) => one > id);
  }

  /** Answers every request that brings messages: is there a back channel, and how far was sent. */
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
    // Without a byte at once, the client takes the line for one that holds answers back, and starts polling.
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
    this.orphaned = after(WITHOUT_BACK_CHANNEL, () => this.end());
  }

  /** Tells the client that it should come back soon; left to find out alone, it waits up to 15 seconds. */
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

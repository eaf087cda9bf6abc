import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import type { DataSet } from '../../data/dataSet';
import { type Exchange, HttpError, parseObject, sendText } from '../../http';
import { after } from '../../timers';
import { control, type Message, Session } from './session';

const MAX_WAIT = 20_000;
const CLIENT_TIMEOUT = 60_000;
const MAX_PARTS = 10_000;

const connections = new Map<string, PollingConnection>();

export const pollingConnectionOf = (id: string): PollingConnection | undefined =>
  [...connections.values()].find(({ session }) => session.id === id);

/**
 * Answers the Realtime Database's long polling, which works with script tags: each response is a script that calls a
 * callback. Clients use it for their first connection after a WebSocket has failed, as after each restart of the
 * server.
 */
export function answerPoll({ request, response, url }: Exchange, setFor: (namespace: string) => DataSet): void {
  const query = url.searchParams;
  if (query.get('start')) {
    const callback = query.get('cb') ?? '';
    if (!/^\w*$/.test(callback)) throw new HttpError(400, 'Not a callback');
    new PollingConnection(callback, setFor(query.get('ns') ?? ''), request.headers.host ?? '').begin(response);
    return;
  }
  const connection = connections.get(query.get('id') ?? '');
  if (!connection) throw new HttpError(404, 'Unknown connection');
  if (query.get('gone')) {
    connection.end();
    response.end();
  } else if (query.get('dframe')) sendText(response, 200, 'text/html', disconnectPage(connection.id));
  else {
    connection.receive(query);
    connection.hold(response);
  }
}

/** A page that the client loads in a hidden iframe. It reports when the client is closed. */
const disconnectPage = (id: string) =>
  `<!doctype html><script>addEventListener('pagehide',()=>navigator.sendBeacon('/.lp?gone=t&id=${id}'))</script>`;

export class PollingConnection {
  readonly id = randomUUID();
  readonly session: Session;
  /** Sends over the WebSocket to which the client is switching. */
  next?: (message: object) => void;
  hasMoved = false;
  private queue: object[] = [];
  private count = 0;
  private waiting?: ServerResponse;
  private timer?: NodeJS.Timeout;
  private readonly pieces = new Map<number, { total: number; data: string }>();
  private nextPiece = 0;

  constructor(
    private readonly callback: string,
    private readonly set: DataSet,
    host: string,
  ) {
    this.session = new Session(set, host, (message) => {
      this.queue.push(message);
      setImmediate(() => this.release());
    });
    connections.set(this.id, this);
    set.onClose.add(this.end);
  }

  begin(response: ServerResponse): void {
    this.session.greet();
    sendScript(response, `parent["pLPCommand${this.callback}"]("start","${this.id}","x");${this.drain()}`);
    this.schedule(CLIENT_TIMEOUT, this.end);
  }

  /** Keeps the request open until there are messages. */
  hold(response: ServerResponse): void {
    this.release(true);
    this.waiting = response;
    this.schedule(MAX_WAIT, () => this.release(true));
    this.release();
  }

  private drain(): string {
    const messages = this.queue;
    this.queue = [];
    return `parent["pRTLPCB${this.callback}"](${this.count++},${JSON.stringify(messages)});`;
  }

  private release(evenIfEmpty = false): void {
    if (!this.waiting || (this.queue.length === 0 && !evenIfEmpty)) return;
    const response = this.waiting;
    this.waiting = undefined;
    sendScript(response, this.drain() + (this.hasMoved ? `parent["pLPCommand${this.callback}"]("close");` : ''));
    if (this.hasMoved) this.forget();
    else this.schedule(CLIENT_TIMEOUT, this.end);
  }

  private schedule(delay: number, work: () => void): void {
    clearTimeout(this.timer);
    this.timer = after(delay, work);
  }

  private forget(): void {
    clearTimeout(this.timer);
    connections.delete(this.id);
    this.set.onClose.delete(this.end);
  }

  readonly end = (): void => {
    this.forget();
    this.waiting?.end();
    if (!this.hasMoved) this.session.close();
  };

  /** Joins long messages. Their numbered parts are spread over several requests, which can arrive out of order. */
  receive(query: URLSearchParams): void {
    for (let i = 0; query.has(`seg${i}`); i++) {
      const total = Number(query.get(`ts${i}`));
      if (!(total > 0 && total <= MAX_PARTS)) throw new HttpError(400, 'Not a number of pieces');
      this.pieces.set(Number(query.get(`seg${i}`)), { total, data: query.get(`d${i}`) ?? '' });
    }
    for (let text = this.nextText(); text !== undefined; text = this.nextText())
      this.accept(parseObject<Message>(text));
  }

  private nextText(): string | undefined {
    const total = this.pieces.get(this.nextPiece)?.total ?? 0;
    const numbers = Array.from({ length: total }, (_, i) => this.nextPiece + i);
    if (total === 0 || !numbers.every((number) => this.pieces.has(number))) return undefined;
    const data = numbers.map((number) => this.pieces.get(number)?.data).join('');
    for (const number of numbers) this.pieces.delete(number);
    this.nextPiece += total;
    return Buffer.from(data.replaceAll('.', ''), 'base64url').toString();
  }

  private accept(message: Message): void {
    if (this.next && message.t === 'c' && message.d.t === 'n') {
      // The client switches to the WebSocket. This is the last message that it reads by polling.
      this.queue.push(control('n'));
      this.session.send = this.next;
      this.hasMoved = true;
    } else this.session.receive(message);
  }
}

const sendScript = (response: ServerResponse, script: string) =>
  sendText(response, 200, 'application/javascript', script);

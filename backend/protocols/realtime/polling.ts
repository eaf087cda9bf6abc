import { randomUUID } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import type { DataSet } from '../../data/dataSet';
import { type Exchange, HttpError, parseObject, sendText } from '../../http';
import { after } from '../../timers';
import { control, type Message, Session } from './session';

const LONGEST_WAIT = 20_000;
const SILENCE = 60_000;
const MOST_PIECES = 10_000;

const connections = new Map<string, PollingConnection>();

export const pollingConnectionOf = (id: string): PollingConnection | undefined =>
  [...connections.values()].find(({ session }) => session.id === id);

/**
 * The Realtime Database by script tags: every answer is a script that calls back. Clients come this way for their
 * first connection after a websocket has failed once, so after every restart of the server.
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
  } else if (query.get('dframe')) sendText(response, 200, 'text/html', farewellPage(connection.id));
  else {
    connection.receive(query);
    connection.hold(response);
  }
}

/** The client keeps this page in a hidden frame, which goes when the client goes. */
const farewellPage = (id: string) =>
  `<!doctype html><script>addEventListener('pagehide',()=>navigator.sendBeacon('/.lp?gone=t&id=${id}'))</script>`;

export class PollingConnection {
  readonly id = randomUUID();
  readonly session: Session;
  /** Sends over the websocket that the client is moving to. */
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
    this.schedule(SILENCE, this.end);
  }

  /** Keeps the request open until there is news. */
  hold(response: ServerResponse): void {
    this.release(true);
    this.waiting = response;
    this.schedule(LONGEST_WAIT, () => this.release(true));
    this.release();
  }

  private drain(): string {
    const messages = this.queue;
    this.queue = [];
    return `parent["pRTLPCB${this.callback}"](${this.count++},${JSON.stringify(messages)});`;
  }

  private release(evenWithoutNews = false): void {
    if (!this.waiting || (this.queue.length === 0 && !evenWithoutNews)) return;
    const response = this.waiting;
    this.waiting = undefined;
    sendScript(response, this.drain() + (this.hasMoved ? `parent["pLPCommand${this.callback}"]("close");` : ''));
    if (this.hasMoved) this.forget();
    else this.schedule(SILENCE, this.end);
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

  /** Long messages come as numbered pieces, spread over requests that may overtake each other. */
  receive(query: URLSearchParams): void {
    for (let i = 0; query.has(`seg${i}`); i++) {
      const total = Number(query.get(`ts${i}`));
      if (!(total > 0 && total <= MOST_PIECES)) throw new HttpError(400, 'Not a number of pieces');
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
      // From here on the client listens to the websocket; this is the last it hears by polling.
      this.queue.push(control('n'));
      this.session.send = this.next;
      this.hasMoved = true;
    } else this.session.receive(message);
  }
}

const sendScript = (response: ServerResponse, script: string) =>
  sendText(response, 200, 'application/javascript', script);

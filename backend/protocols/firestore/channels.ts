import type { DataSet } from '../../data/dataSet';
import { type Exchange, HttpError, readBody } from '../../http';
import { clientOf } from '../auth';
import { Channel, frame, KEEP_ALIVE } from './channel';
import { ListenStream } from './listenStream';
import { WriteStream } from './writeStream';

const channels = new Map<string, Channel>();

/**
 * Answers Firestore's streaming requests, see `Channel`. Listeners and writes each have a channel of their own. The
 * query parameters are WebChannel's: `SID` session, `RID` request ("rpc" opens the back channel), `AID` last message
 * received, `CI` "1" for a response that ends after its first message.
 */
export async function answerChannel(exchange: Exchange, set: DataSet): Promise<void> {
  const { request, response, url } = exchange;
  const query = url.searchParams;
  const id = query.get('SID');
  const channel = channels.get(id ?? '');
  const confirmed = Number(query.get('AID') ?? 0);
  if (!id) await open(exchange, set);
  else if (query.get('TYPE') === 'terminate') {
    channel?.end();
    response.end();
  } else if (!channel) response.writeHead(400, { 'Content-Type': 'text/plain' }).end('Unknown SID');
  else if (query.get('RID') === 'rpc') channel.attachBack(response, query.get('CI') === '1', confirmed);
  else {
    const form = await readForm(request);
    channel.confirm(confirmed);
    channel.receive(form);
    sendFrame(response, channel.status());
  }
}

async function open({ request, response, url }: Exchange, set: DataSet): Promise<void> {
  const form = await readForm(request);
  const method = url.pathname.split('/')[2];
  if (method !== 'Listen' && method !== 'Write') throw new HttpError(404, `No such stream: ${method}`);
  const stop = () => channel.stop();
  const channel = new Channel(() => {
    channels.delete(channel.id);
    set.onClose.delete(stop);
  });
  channels.set(channel.id, channel);
  set.onClose.add(stop);
  // The SDK sends its headers in the body, which avoids the browser's preflight request.
  const [, authorization] = /^authorization:(.*)$/im.exec(form.get('headers') ?? '') ?? [];
  const client = clientOf(set, authorization);
  channel.stream = method === 'Listen' ? new ListenStream(channel, client) : new WriteStream(channel, client);
  try {
    channel.receive(form);
  } catch (error) {
    channel.end();
    throw error;
  }
  sendFrame(response, frame([[0, ['c', channel.id, '', 8, 12, KEEP_ALIVE]]]));
}

const readForm = async (request: Exchange['request']) => new URLSearchParams((await readBody(request)).toString());

const sendFrame = (response: Exchange['response'], text: string) =>
  response.writeHead(200, { 'Content-Type': 'text/plain; charset=utf-8' }).end(text);

import type { IncomingMessage } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { DataSet } from '../../data/dataSet';
import { joinFrames } from './frames';
import { type PollingConnection, pollingConnectionOf } from './polling';
import { control, type Message, Session } from './session';

const server = new WebSocketServer({ noServer: true, maxPayload: 64 << 20 });

/** Connects a client over a WebSocket. One that began with long polling continues its session here. */
export function acceptSocket(request: IncomingMessage, socket: Duplex, head: Buffer, url: URL, set: DataSet): void {
  const sessionId = url.searchParams.get('s');
  server.handleUpgrade(request, socket, head, (client) => {
    const connection = sessionId ? pollingConnectionOf(sessionId) : undefined;
    const send = (message: object) => {
      if (client.readyState === client.OPEN) client.send(JSON.stringify(message));
    };
    client.on('error', () => client.terminate());
    if (connection) moveHere(client, set, connection, send);
    else if (sessionId) {
      send(control('r'));
      client.close();
    } else begin(client, set, new Session(set, request.headers.host ?? '', send));
  });
}

function begin(client: WebSocket, set: DataSet, session: Session): void {
  listen(client, (message) => session.receive(message));
  atEnd(client, set, () => session.close());
  session.greet();
}

/** Until the client has switched, its session still responds by polling. */
function moveHere(
  client: WebSocket,
  set: DataSet,
  connection: PollingConnection,
  send: (message: object) => void,
): void {
  listen(client, (message) => {
    if (message.t === 'c' && message.d.t === 'p') send(control('o'));
    else if (message.t !== 'c' || message.d.t !== 'a') connection.session.receive(message);
  });
  atEnd(client, set, () => connection.hasMoved && connection.session.close());
  connection.next = send;
  send(control('a'));
}

function atEnd(client: WebSocket, set: DataSet, leave: () => void): void {
  const end = () => {
    leave();
    client.terminate();
  };
  set.onClose.add(end);
  client.on('close', () => {
    set.onClose.delete(end);
    leave();
  });
}

/** An invalid message closes this connection only. */
function listen(client: WebSocket, receive: (message: Message) => void): void {
  const join = joinFrames(receive);
  client.on('message', (data: Buffer) => {
    try {
      join(data.toString());
    } catch {
      client.close(1007);
    }
  });
}

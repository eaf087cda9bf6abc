import { WebSocket } from 'ws';
import type { Connection } from './connection';

/** Simulates React Native's `WebSocketModule`. */
export class Sockets {
  private readonly open = new Map<number, WebSocket>();

  constructor(private readonly connection: Connection) {}

  private connect(url: string, protocols: string[] | null, headers: Record<string, string>, id: number): void {
    const { connection } = this;
    if (!connection.isConnected) {
      setTimeout(() => connection.tell('websocketFailed', { id, message: 'No connection' }), 5);
      return;
    }
    const address = new URL(connection.route(url));
    const socket = new WebSocket(address, protocols ?? [], {
      headers: { origin: `http://${address.host}`, ...headers },
    });
    this.open.set(id, socket);
    socket.on('open', () => connection.tell('websocketOpen', { id, protocol: socket.protocol }));
    socket.on('message', (data: Buffer, isBinary) => {
      const [type, encoding] = isBinary ? (['binary', 'base64'] as const) : (['text', 'utf8'] as const);
      connection.tell('websocketMessage', { id, type, data: data.toString(encoding) });
    });
    socket.on('close', (code, reason) => {
      this.open.delete(id);
      connection.tell('websocketClosed', { id, code, reason: String(reason) });
    });
    socket.on('error', ({ message }) => connection.tell('websocketFailed', { id, message }));
  }

  abortAll(): void {
    for (const socket of this.open.values()) socket.terminate();
  }

  readonly modules = {
    WebSocketModule: {
      connect: (
        url: string,
        protocols: string[] | null,
        options: { headers?: Record<string, string> } | null,
        id: number,
      ) => this.connect(url, protocols, options?.headers ?? {}, id),
      send: (text: string, id: number) => this.open.get(id)?.send(text),
      sendBinary: (text: string, id: number) => this.open.get(id)?.send(Buffer.from(text, 'base64')),
      close: (code: number, reason: string, id: number) => this.open.get(id)?.close(code, reason),
    },
  };
}

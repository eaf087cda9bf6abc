import { createServer, type Server } from './server';
import { connect, disconnectAll } from './testClient';

/** Starts a local cloud for the tests of one file. `connect` adds a client. */
export function testServer() {
  let server: Server;
  beforeAll(async () => {
    server = await createServer({ features: [] });
  });
  afterAll(async () => {
    await disconnectAll();
    await server.close();
  });
  return {
    connect: (name: string) => connect(server, name),
    get sets() {
      return server.sets;
    },
    get address() {
      return server.address;
    },
  };
}

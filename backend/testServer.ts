import { createServer, type Server } from './server';
import { connect, disconnectAll } from './testClient';

/** A cloud for the tests of one file, and devices that use it. */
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

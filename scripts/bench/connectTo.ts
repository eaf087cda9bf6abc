import { signInAnonymously } from 'firebase/auth';
import { connect } from '../../backend/testClient';

/** Returns a signed-in Firebase client for a data set of the server at this address. */
export async function connectTo(server: string, data: string): Promise<ReturnType<typeof connect>> {
  const { port, origin } = new URL(server);
  const client = connect({ port: Number(port), address: origin } as Parameters<typeof connect>[0], data);
  await signInAnonymously(client.auth);
  return client;
}

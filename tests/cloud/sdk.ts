// The Firebase SDK for the pages of `sdk.spec.ts`, set up like in the app.
import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, initializeAuth, signInAnonymously } from 'firebase/auth';
import * as database from 'firebase/database';
import * as firestore from 'firebase/firestore';

export { database, firestore };

interface Options {
  /** Host for Firestore's requests. Each tab of a browser needs its own. */
  documentsHost?: string;
  longPolling?: boolean;
}

/** Returns a signed-in client of a data set. */
export async function connect(name: string, { documentsHost = 'localhost', longPolling = false }: Options = {}) {
  const port = Number(location.port);
  const app = initializeApp({ projectId: name, apiKey: name, appId: '1:1:web:1' });
  const documents = firestore.initializeFirestore(app, { experimentalForceLongPolling: longPolling });
  const values = database.getDatabase(app);
  firestore.connectFirestoreEmulator(documents, documentsHost, port);
  database.connectDatabaseEmulator(values, 'localhost', port);
  const auth = initializeAuth(app);
  connectAuthEmulator(auth, location.origin, { disableWarnings: true });
  await signInAnonymously(auth);
  return { documents, values };
}

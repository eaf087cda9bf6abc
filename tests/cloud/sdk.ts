// What the pages of the cloud's own tests load: the official SDK, set up as the app sets it up.
import { initializeApp } from 'firebase/app';
import { connectAuthEmulator, initializeAuth, signInAnonymously } from 'firebase/auth';
import * as database from 'firebase/database';
import * as firestore from 'firebase/firestore';

export { database, firestore };

interface Options {
  /** Firestore's requests go to this name; tabs of one browser need one each. */
  documentsHost?: string;
  longPolling?: boolean;
}

/** A client with an account, on the data set of that name. */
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

import { join } from 'node:path';
import { deleteApp, type FirebaseApp, initializeApp } from 'firebase/app';
import { connectAuthEmulator, getAuth } from 'firebase/auth';
import { connectDatabaseEmulator, getDatabase, goOffline } from 'firebase/database';
import { connectStorageEmulator, getStorage } from 'firebase/storage';
import type { Server } from './server';
import './testXmlHttpRequest';

/** Firestore's browser build, which the app uses too. The build for Node uses another protocol. */
export const firestore = require(
  join(require.resolve('@firebase/firestore'), '..', 'index.cjs.js'),
) as typeof import('firebase/firestore');

firestore.setLogLevel('silent');

let count = 0;
const apps: FirebaseApp[] = [];

/** Connects another client, with the official SDK, to the data set `name`. */
export function connect(server: Server, name: string) {
  const app = initializeApp(
    { projectId: name, apiKey: name, appId: '1:1:web:1', storageBucket: `${name}.appspot.com` },
    `client ${++count}`,
  );
  apps.push(app);
  const documents = firestore.initializeFirestore(app, {});
  const database = getDatabase(app);
  const auth = getAuth(app);
  const files = getStorage(app);
  firestore.connectFirestoreEmulator(documents, 'localhost', server.port);
  connectDatabaseEmulator(database, 'localhost', server.port);
  connectAuthEmulator(auth, server.address, { disableWarnings: true });
  connectStorageEmulator(files, 'localhost', server.port);
  return { documents, database, auth, files };
}

export async function disconnectAll(): Promise<void> {
  for (const app of apps.splice(0)) {
    goOffline(getDatabase(app));
    await deleteApp(app);
  }
}

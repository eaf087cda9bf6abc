import { test } from '@playwright/test';
import { deleteApp, initializeApp } from 'firebase/app';
import { connectDatabaseEmulator, getDatabase, ref, update } from 'firebase/database';
import { dataSet } from '../support';

/** Changes somebody's record as the back end does; null removes a field. */
export async function changeUser(email: string, values: Record<string, unknown>): Promise<void> {
  const { hostname, port } = new URL(process.env.CLOUD_URL ?? test.info().project.use.baseURL!);
  const name = dataSet();
  const app = initializeApp({ projectId: name, apiKey: name, appId: '1:1:web:1' }, name);
  const database = getDatabase(app);
  connectDatabaseEmulator(database, hostname, Number(port));
  await update(ref(database, `users/${email.replaceAll('.', '||')}`), values);
  await deleteApp(app);
}

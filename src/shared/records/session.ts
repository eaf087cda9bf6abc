import { watchWhenLoaded } from './watch';

const sdk = () => import('./sdk');

let entering: Promise<unknown> | undefined;

/** Signs this device in to the cloud, unless it is already. Two at once would get two accounts, one after the other. */
export async function signInToCloud(): Promise<void> {
  const { auth, authSdk } = await sdk();
  await auth.authStateReady();
  if (auth.currentUser) return;
  entering ??= authSdk.signInAnonymously(auth).finally(() => (entering = undefined));
  await entering;
}

export async function signOutOfCloud(): Promise<void> {
  const { auth } = await sdk();
  await auth.signOut();
}

/** Tells now and at every change whether the device is signed in, until the returned function is called. */
export const watchCloudSession = (listener: (signedIn: boolean) => void): (() => void) =>
  watchWhenLoaded(sdk(), ({ auth }) => auth.onAuthStateChanged((user) => listener(user !== null)));

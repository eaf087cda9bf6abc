import { AppState } from 'react-native';

/** Tells of every return of the app to the foreground, until the returned function is called. */
export function onForeground(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'active' && listener());
  return () => subscription.remove();
}

/** Tells when the app leaves the foreground. */
export function onBackground(listener: () => void): () => void {
  const subscription = AppState.addEventListener('change', (state) => state === 'background' && listener());
  return () => subscription.remove();
}

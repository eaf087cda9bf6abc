/** Calls the listener now and at every change. Returns an unsubscribe function. */
export function watchNetwork(listener: (online: boolean) => void): () => void {
  const report = () => listener(navigator.onLine);
  const events = ['online', 'offline'] as const;
  for (const event of events) window.addEventListener(event, report);
  report();
  return () => {
    for (const event of events) window.removeEventListener(event, report);
  };
}

/** Follows something of the cloud once its code is here. The returned function ends it, also before it has begun. */
export function following<Loaded>(loading: Promise<Loaded>, follow: (loaded: Loaded) => () => void): () => void {
  let ended = false;
  let stop: (() => void) | undefined;
  loading.then(
    (loaded) => {
      if (!ended) stop = follow(loaded);
    },
    (error: unknown) => console.warn('The cloud cannot be followed', error),
  );
  return () => {
    ended = true;
    stop?.();
  };
}

/** Those who want to hear of a change: `follow` returns what ends it, as React's external stores want it. */
export function listeners() {
  const all = new Set<() => void>();
  return {
    follow(listener: () => void): () => void {
      all.add(listener);
      return () => void all.delete(listener);
    },
    tell(): void {
      for (const listener of all) listener();
    },
  };
}

type Handler = () => boolean;

const handlers: Handler[] = [];

/** Calls the newest handler first, until one handles the press. Returns whether one has. */
export const pressBack = (): boolean => handlers.toReversed().some((handler) => handler());

/** Returns a function that removes the handler. */
export function addBackHandler(handler: Handler): () => void {
  handlers.push(handler);
  return () => {
    const index = handlers.lastIndexOf(handler);
    if (index >= 0) handlers.splice(index, 1);
  };
}

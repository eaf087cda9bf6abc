/** The value that the SDK passes for these requests. */
const TIMEOUT_MS = 15_000;

/**
 * Lets the requests of Firestore's transactions time out: the SDK passes a timeout that its HTTP client ignores. Without
 * it a transaction on a dead connection never ends, and blocks all later requests to Firestore, even a reconnect. A
 * request that has timed out can still arrive.
 */
export function setTransactionTimeout(): void {
  const { prototype } = XMLHttpRequest;
  const { open } = prototype;
  prototype.open = function openWithTimeout(this: XMLHttpRequest, ...request: Parameters<XMLHttpRequest['open']>) {
    open.apply(this, request);
    if (/\/documents:(batchGet|commit)\b/.test(request[1])) this.timeout = TIMEOUT_MS;
  };
}

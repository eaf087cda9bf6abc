/** The parts of a browser's `XMLHttpRequest` that Firestore uses for single requests. */
class Request {
  readyState = 0;
  status = 0;
  responseText = '';
  onreadystatechange?: () => void;
  private readonly headers: Record<string, string> = {};
  private readonly stop = new AbortController();
  private method = '';
  private url = '';

  open(method: string, url: string): void {
    [this.method, this.url, this.readyState] = [method, url, 1];
  }

  setRequestHeader(name: string, value: string): void {
    this.headers[name] = value;
  }

  getAllResponseHeaders = () => '';
  getResponseHeader = () => null;
  abort = () => this.stop.abort();

  async send(body: string): Promise<void> {
    try {
      const { method, headers } = this;
      const answer = await fetch(this.url, { method, headers, body, signal: this.stop.signal });
      this.responseText = await answer.text();
      this.status = answer.status;
    } catch {
      this.status = 0;
    }
    this.readyState = 4;
    this.onreadystatechange?.();
  }
}

/** The SDK's timers would keep the test process alive for up to a minute, so none of them holds it. */
const start = setTimeout as unknown as (...args: unknown[]) => NodeJS.Timeout;
const setUnrefTimeout = (...args: unknown[]) => start(...args).unref();

Object.assign(globalThis, { XMLHttpRequest: Request, setTimeout: setUnrefTimeout });

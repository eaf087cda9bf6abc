/** As much of a browser's XMLHttpRequest as Firestore's single calls need. */
class Request {
  readyState = 0;
  status = 0;
  responseText = '';
  onreadystatechange?: () => void;
  private readonly headers: Record<string, string> = {};
  private readonly stop = new AbortController();
  private method = '';
  private address = '';

  open(method: string, address: string): void {
    [this.method, this.address, this.readyState] = [method, address, 1];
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
      const answer = await fetch(this.address, { method, headers, body, signal: this.stop.signal });
      this.responseText = await answer.text();
      this.status = answer.status;
    } catch {
      this.status = 0;
    }
    this.readyState = 4;
    this.onreadystatechange?.();
  }
}

/** The SDK's last timers would keep the test run alive for most of a minute. */
const start = setTimeout as unknown as (...args: unknown[]) => NodeJS.Timeout;
const setUnheldTimeout = (...args: unknown[]) => start(...args).unref();

Object.assign(globalThis, { XMLHttpRequest: Request, setTimeout: setUnheldTimeout });

import { EventEmitter, once } from 'node:events';

/** Collects what listeners report, for tests that wait for it. */
export class Log {
  readonly lines: string[] = [];
  private readonly news = new EventEmitter().setMaxListeners(100);

  add = (line: string): void => {
    this.lines.push(line);
    this.news.emit('line');
  };

  /** Resolves when `line` was added, and rejects after four seconds. */
  async waitFor(line: string): Promise<void> {
    while (!this.lines.includes(line)) {
      const timeout = AbortSignal.timeout(4000);
      await once(this.news, 'line', { signal: timeout }).catch(() => {
        throw new Error(`Never saw "${line}", but: ${this.lines.join(', ')}`);
      });
    }
  }
}

import { EventEmitter, once } from 'node:events';

/** What listeners have reported, for tests that wait for it. */
export class Log {
  readonly lines: string[] = [];
  private readonly news = new EventEmitter().setMaxListeners(100);

  add = (line: string): void => {
    this.lines.push(line);
    this.news.emit('line');
  };

  /** Resolves when the line is there; a test that waits in vain fails by its time limit and names the line. */
  async waitFor(line: string): Promise<void> {
    while (!this.lines.includes(line)) {
      const late = AbortSignal.timeout(4000);
      await once(this.news, 'line', { signal: late }).catch(() => {
        throw new Error(`Never saw "${line}", but: ${this.lines.join(', ')}`);
      });
    }
  }
}

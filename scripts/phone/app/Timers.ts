type Act = (...args: never[]) => void;
export type TimerId = number;

/** The app's timers. An exception in one counts as a crash of the app, and does not end this process. */
export class Timers {
  private readonly pending = new Map<TimerId, NodeJS.Timeout>();
  private last = 0;

  constructor(private readonly guard: (act: () => void) => void) {}

  readonly start = (act: Act, ms?: number, ...rest: unknown[]): TimerId => {
    const id = ++this.last;
    const run = () => {
      this.pending.delete(id);
      this.guard(() => act(...(rest as never[])));
    };
    this.pending.set(id, setTimeout(run, ms));
    return id;
  };

  readonly repeat = (act: Act, ms?: number, ...rest: unknown[]): TimerId => {
    const id = ++this.last;
    this.pending.set(
      id,
      setInterval(() => this.guard(() => act(...(rest as never[]))), ms),
    );
    return id;
  };

  readonly clear = (id?: TimerId): void => {
    if (id === undefined) return;
    clearTimeout(this.pending.get(id));
    this.pending.delete(id);
  };

  clearAll(): void {
    for (const id of this.pending.keys()) this.clear(id);
  }
}

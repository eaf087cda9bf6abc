import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

export interface AppError {
  message: string;
  /** With its places in the sources. */
  stack: string;
}

/** The name that the app's code has in stacks. */
export const SCRIPT_NAME = 'app.js';

/** Collects what closes the app, or leaves it stuck. */
export class Errors {
  readonly all: AppError[] = [];
  private sources?: SourceMap;

  constructor(private readonly map: string) {}

  readonly add = (error: unknown): void => {
    // An error of the app's own world is no Error here.
    const { message = String(error), stack = message } = (error ?? {}) as Partial<Error>;
    this.all.push({ message, stack: this.placed(stack) });
  };

  /** Runs a piece of the app. */
  readonly guard = <Result>(act: () => Result): Result | undefined => {
    try {
      return act();
    } catch (error) {
      this.add(error);
      return undefined;
    }
  };

  placed(stack: string): string {
    return stack.replace(/app\.js:(\d+):(\d+)/g, (place, line: string, column: string) => {
      this.sources ??= new SourceMap(JSON.parse(readFileSync(this.map, 'utf8')));
      const entry = this.sources.findEntry(Number(line) - 1, Number(column) - 1);
      return 'originalSource' in entry ? `${entry.originalSource.replace(/^\//, '')}:${entry.originalLine + 1}` : place;
    });
  }
}

import { readFileSync } from 'node:fs';
import { SourceMap } from 'node:module';

export interface AppError {
  message: string;
  /** With positions in the source files instead of the bundle. */
  stack: string;
}

/** The bundle's file name in stack traces. */
export const SCRIPT_NAME = 'app.js';

/** Collects errors that crash the app, or make it unusable. */
export class Errors {
  readonly all: AppError[] = [];
  private sources?: SourceMap;

  constructor(private readonly map: string) {}

  readonly add = (error: unknown): void => {
    // `instanceof Error` fails here: the app's `vm` context has its own `Error`.
    const { message = String(error), stack = message } = (error ?? {}) as Partial<Error>;
    this.all.push({ message, stack: this.placed(stack) });
  };

  /** Runs code of the app. An exception is recorded instead of thrown. */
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

import { type ChildProcess, type SpawnOptions, spawn } from 'node:child_process';
import { join } from 'node:path';
import { stripVTControlCharacters } from 'node:util';

export const root = join(__dirname, '..', '..');

export type Environment = Record<string, string | undefined>;

const children = new Set<ChildProcess>();
const signals = ['SIGINT', 'SIGTERM', 'SIGHUP'] as const;
const leave = () => process.exit(130);
process.on('exit', () => children.forEach((child) => child.kill()));

/** Starts a program, which is killed when this process exits. */
export const launch = (command: string, args: string[], options: SpawnOptions = {}): ChildProcess => {
  const child = spawn(command, args, { cwd: root, ...options });
  if (!children.size) for (const signal of signals) process.on(signal, leave);
  children.add(child);
  child.on('close', () => {
    children.delete(child);
    if (!children.size) for (const signal of signals) process.off(signal, leave);
  });
  return child;
};

interface ProgramResult {
  code: number;
  output: string;
  /** The part of `output` that was written to stderr. */
  errorOutput: string;
}

/** Runs a program until it exits. A failure is returned, not thrown. */
export const run = (command: string, args: string[], env: Environment = process.env): Promise<ProgramResult> =>
  new Promise((resolve, reject) => {
    const child = launch(command, args, { env: env as NodeJS.ProcessEnv, stdio: ['ignore', 'pipe', 'pipe'] });
    let [output, errorOutput] = ['', ''];
    child.stdout?.on('data', (text) => (output += text));
    child.stderr?.on('data', (text) => {
      output += text;
      errorOutput += text;
    });
    child.on('error', reject);
    child.on('close', (code) => resolve({ code: code ?? 1, output, errorOutput }));
  });

/** Returns the path of a program that a package has installed. */
export const tool = (name: string) => join(root, 'node_modules', '.bin', name);

/** Returns Node's arguments for running a TypeScript file of the project. */
export const script = (file: string, ...args: string[]) => ['--import', 'tsx', join(root, file), ...args];

/** Returns the last lines of a program's output, without colour codes. */
export const lastLines = (text: string, count = 30) =>
  stripVTControlCharacters(text).trim().split('\n').slice(-count).join('\n');

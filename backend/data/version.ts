const SECOND = 1_000_000;
let last = 0;

/** Rises with every call, over restarts and resets too: clients take only what is newer than what they know. */
export function nextVersion(): number {
  last = Math.max(last + 1, Date.now() * 1000);
  return last;
}

/** A version read from disk stays older than every new one. */
export function advanceVersion(version: number): void {
  last = Math.max(last, version);
}

/** Versions of documents are microseconds since 1970; on the wire they are times. */
export function formatVersion(version: number): string {
  const micros = version % SECOND;
  const time = new Date((version - micros) / 1000).toISOString().slice(0, 19);
  return `${time}.${String(micros).padStart(6, '0')}Z`;
}

export function parseVersion(time: string): number {
  const [, seconds, fraction = ''] = /^(.*?)(?:\.(\d+))?Z$/.exec(time) ?? [];
  return Date.parse(`${seconds}Z`) * 1000 + Number(fraction.padEnd(6, '0').slice(0, 6));
}

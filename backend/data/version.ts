const SECOND = 1_000_000;
let last = 0;

/**
 * Returns a higher number with each call, also after a restart or reset: clients ignore documents that are not newer
 * than their cached ones.
 */
export function nextVersion(): number {
  last = Math.max(last + 1, Date.now() * 1000);
  return last;
}

/** Makes all later versions newer than this one, which was read from disk. */
export function advanceVersion(version: number): void {
  last = Math.max(last, version);
}

/** Converts a version, in microseconds since 1970, to the time string of the protocol. */
export function formatVersion(version: number): string {
  const micros = version % SECOND;
  const time = new Date((version - micros) / 1000).toISOString().slice(0, 19);
  return `${time}.${String(micros).padStart(6, '0')}Z`;
}

export function parseVersion(time: string): number {
  const [, seconds, fraction = ''] = /^(.*?)(?:\.(\d+))?Z$/.exec(time) ?? [];
  return Date.parse(`${seconds}Z`) * 1000 + Number(fraction.padEnd(6, '0').slice(0, 6));
}

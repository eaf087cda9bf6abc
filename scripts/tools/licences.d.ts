/** Returns the file's path. */
export function writeLicences(): string;

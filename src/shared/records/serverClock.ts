let offset = 0;

/** Sets how many milliseconds the device's clock is behind the server's. The SDK measures it when it connects. */
export const setServerTimeOffset = (milliseconds: number): void => void (offset = milliseconds);

/**
 * The server's time, in milliseconds since 1970. Use it to compare changes from several devices, whose own clocks can be
 * wrong. Until the first connection it's the device's time.
 */
export const serverNow = (): number => Date.now() + offset;

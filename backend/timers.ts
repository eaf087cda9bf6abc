/** Timers that don't keep the process alive. */
export const after = (delay: number, work: () => void): NodeJS.Timeout => setTimeout(work, delay).unref();
export const every = (period: number, work: () => void): NodeJS.Timeout => setInterval(work, period).unref();

/** Timers that keep no process alive. (The types of React Native, which the repository shares, hide those of Node.) */
export const after = (delay: number, work: () => void): NodeJS.Timeout =>
  (setTimeout(work, delay) as unknown as NodeJS.Timeout).unref();

export const every = (period: number, work: () => void): NodeJS.Timeout =>
  (setInterval(work, period) as unknown as NodeJS.Timeout).unref();

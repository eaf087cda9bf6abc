/** The time of one data set. Tests move it; everything the back end does by the clock asks here. */
export class Clock {
  /** Milliseconds by which this clock is ahead of the machine's. */
  shift = 0;

  now(): number {
    return Date.now() + this.shift;
  }

  setTo(time: number): void {
    this.shift = time - Date.now();
  }
}

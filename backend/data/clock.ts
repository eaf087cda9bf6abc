/** The clock of one data set, which tests move. The back end reads the time only here. */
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

import { watchConnection } from '#/shared/device/connection';
import { onForeground } from '#/shared/device/foreground';
import { listeners } from '#/shared/listeners';

/** A connection can be dead though nobody says so. After this silence another one is made, for as long as somebody waits. */
const SILENCE = 10_000;
/** An answer may take so long before it helps to try anew. */
const ANSWER_MS = 3000;

/** Milliseconds that have passed since a moment, a lot where the clock was put back. */
const since = (moment: number): number => Math.abs(Date.now() - moment);

const lines = new Set<Line>();
const waiting = listeners();

/** Tells when it is worth while to ask anew for what has failed, until the returned function is called. */
export const onRevival = waiting.follow;

/** Ends after so many milliseconds, or as soon as it is worth while to try again. */
export const pause = (ms: number): Promise<void> =>
  new Promise((resolve) => {
    const end = () => {
      clearTimeout(timer);
      stop();
      resolve();
    };
    const timer = setTimeout(end, ms);
    const stop = onRevival(end);
  });

/** A connection to the cloud, which repeats by itself what was not answered when it is made anew. */
export class Line {
  private readonly questions = new Set<{ asked: number }>();
  private renewed = 0;

  constructor(private readonly reconnect: () => unknown) {
    lines.add(this);
  }

  /** The answer to a question on this line, however often the connection has to be made anew for it. */
  async answer<T>(reply: Promise<T>): Promise<T> {
    const question = { asked: Date.now() };
    this.questions.add(question);
    const age = () => since(question.asked);
    const timer = setInterval(() => age() >= SILENCE && this.renew(SILENCE), 1000);
    try {
      const answer = await reply;
      // The other lines lead through the same network.
      if (age() >= SILENCE) revive(this);
      return answer;
    } finally {
      clearInterval(timer);
      this.questions.delete(question);
    }
  }

  /** Somebody has waited for longer than an answer takes. */
  get isSilent(): boolean {
    return [...this.questions].some(({ asked }) => since(asked) > ANSWER_MS);
  }

  /** Makes another connection, but leaves the last one its time. */
  renew(time = ANSWER_MS): void {
    if (since(this.renewed) < time) return;
    this.renewed = Date.now();
    this.reconnect();
  }
}

/** Lets everybody try who waits: the app or its connection has returned, or the cloud has answered after a silence. */
export function revive(working?: Line): void {
  for (const line of lines) if (line !== working && (working || line.isSilent)) line.renew();
  waiting.tell();
}

onForeground(() => revive());
watchConnection((online) => online && revive());

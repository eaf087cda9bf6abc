import { watchConnection } from '#/shared/device/connection';
import { onBackground, onForeground } from '#/shared/device/foreground';
import { listeners } from '#/shared/listeners';

/** A connection can be dead though nobody says so. After this silence another one is made, for as long as somebody waits. */
const SILENCE = 10_000;
/** An answer may take so long before it helps to try anew. */
const ANSWER_MS = 3000;
/** Whoever slept for longer wakes up to dead connections, and nobody says so. */
const SLEEP = 60_000;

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
  private renewal: unknown;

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
    this.renewal = this.reconnect();
  }

  /** Ends once the connection stands that is being made. What is asked of the documents before fails at once. */
  async stands(): Promise<void> {
    await this.renewal;
  }
}

/** Lets everybody try who waits: the app or its connection has returned, or the cloud has answered after a silence. */
export function revive(working?: Line): void {
  for (const line of lines) if (line !== working && (working || line.isSilent)) line.renew();
  waiting.tell();
}

let left: number | undefined;
onBackground(() => {
  left = Date.now();
});
onForeground(() => {
  const slept = left !== undefined && since(left) > SLEEP;
  left = undefined;
  // Who only listens waits for nothing, and would go on showing what was true before.
  if (slept) for (const line of lines) line.renew();
  revive();
  // What was under way has failed together with the old connection.
  if (slept) void Promise.all([...lines].map((line) => line.stands())).then(waiting.tell);
});
watchConnection((online) => online && revive());

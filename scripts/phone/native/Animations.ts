import type { TimerId, Timers } from '../app/Timers';

const FRAME_MS = 1000 / 60;
/** Milliseconds after which spring and decay animations end here. */
const SPRING_MS = 600;

interface Config {
  type: string;
  frames?: number[];
  toValue?: number;
  velocity?: number;
  deceleration?: number;
  iterations?: number;
}

interface Value {
  value: number;
  offset: number;
  hasListener?: boolean;
}

type OnEnd = (result: { finished: boolean; value: number; offset: number }) => void;

interface Running {
  tag: number;
  isEndless: boolean;
  end?: OnEnd;
  timer: TimerId;
}

/** An `Animated.event`: an event of a view that sets an animated value. */
interface EventBinding {
  view: number;
  event: string;
  path: string[];
  tag: number;
}

const endOf = ({ type, toValue = 0, velocity = 0, deceleration = 0 }: Config, from: number): number =>
  type === 'decay' ? from + velocity / (1 - deceleration) : toValue;

/**
 * Simulates the native side of React Native's `Animated`: it changes the values over time, and reports when an
 * animation ends.
 */
export class Animations {
  private readonly values = new Map<number, Value>();
  private readonly running = new Map<number, Running>();
  private eventBindings: EventBinding[] = [];

  constructor(
    private readonly timers: Timers,
    private readonly tell: (event: string, value: unknown) => void,
  ) {}

  /** Whether an animation is running that will end. */
  get isMoving(): boolean {
    return [...this.running.values()].some(({ isEndless }) => !isEndless);
  }

  private set(tag: number, value: number): void {
    const own = this.values.get(tag);
    if (!own) return;
    own.value = value;
    if (own.hasListener) this.tell('onAnimatedValueUpdate', { tag, value: value + own.offset });
  }

  private stop(id: number, finished: boolean): void {
    const animation = this.running.get(id);
    if (!animation) return;
    this.running.delete(id);
    this.timers.clear(animation.timer);
    const { value = 0, offset = 0 } = this.values.get(animation.tag) ?? {};
    animation.end?.({ finished, value, offset });
  }

  private start(id: number, tag: number, config: Config, end?: OnEnd): void {
    const { frames = [], iterations } = config;
    const isEndless = iterations === -1;
    const from = this.values.get(tag)?.value ?? 0;
    const to = endOf(config, from);
    const length = config.type === 'frames' ? frames.length * FRAME_MS : SPRING_MS;
    const began = Date.now();
    const step = () => {
      const part = Math.min(1, (Date.now() - began) / length);
      if (part === 1 && !isEndless) {
        this.set(tag, to);
        this.stop(id, true);
        return;
      }
      this.set(tag, from + (frames[Math.floor(part * (frames.length - 1))] ?? part) * (to - from));
      const animation = this.running.get(id);
      if (animation) animation.timer = this.timers.start(step, 2 * FRAME_MS);
    };
    this.running.set(id, { tag, isEndless, end, timer: this.timers.start(step, 0) });
  }

  private change(tag: number, change: (value: Value) => Partial<Value>): void {
    const own = this.values.get(tag);
    if (own) Object.assign(own, change(own));
  }

  /** React Native's `NativeAnimatedModule`. */
  readonly module = {
    createAnimatedNode: (tag: number, { type, value, offset }: Value & { type: string }) => {
      if (type === 'value') this.values.set(tag, { value, offset });
    },
    dropAnimatedNode: (tag: number) => this.values.delete(tag),
    getValue: (tag: number, tell: (value: number) => void) => tell(this.values.get(tag)?.value ?? 0),
    startListeningToAnimatedNodeValue: (tag: number) => this.change(tag, () => ({ hasListener: true })),
    stopListeningToAnimatedNodeValue: (tag: number) => this.change(tag, () => ({ hasListener: false })),
    setAnimatedNodeValue: (tag: number, value: number) => this.set(tag, value),
    setAnimatedNodeOffset: (tag: number, offset: number) => this.change(tag, () => ({ offset })),
    flattenAnimatedNodeOffset: (tag: number) =>
      this.change(tag, ({ value, offset }) => ({ value: value + offset, offset: 0 })),
    extractAnimatedNodeOffset: (tag: number) =>
      this.change(tag, ({ value, offset }) => ({ value: 0, offset: value + offset })),
    startAnimatingNode: (id: number, tag: number, config: Config, end?: OnEnd) => this.start(id, tag, config, end),
    stopAnimation: (id: number) => this.stop(id, false),
    addAnimatedEventToView: (
      view: number,
      event: string,
      { nativeEventPath, animatedValueTag }: { nativeEventPath: string[]; animatedValueTag: number },
    ) => void this.eventBindings.push({ view, event, path: nativeEventPath, tag: animatedValueTag }),
    removeAnimatedEventFromView: (view: number, event: string, tag: number) => {
      this.eventBindings = this.eventBindings.filter(
        (one) => one.view !== view || one.event !== event || one.tag !== tag,
      );
    },
  };

  /** Updates the values that an `Animated.event` binds to this event. */
  handleEvent(view: number, type: string, payload: object): void {
    const event = type.replace(/^top/, 'on');
    for (const { tag, path } of this.eventBindings.filter((one) => one.view === view && one.event === event)) {
      const value = path.reduce<unknown>(
        (part, name) => (part as Record<string, unknown> | undefined)?.[name],
        payload,
      );
      this.set(tag, Number(value));
    }
  }
}

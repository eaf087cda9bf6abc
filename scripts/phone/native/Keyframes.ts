import type { TimerId, Timers } from '../app/Timers';
import type { Props } from '../tree/view';

interface Frames {
  propKeyframes: Record<string, { offset: number; value: unknown }[]>;
}

interface Settings {
  duration: number;
  delay: number;
  iterationCount: number;
  fillMode: string;
  direction?: string;
}

interface Change {
  animationNames?: string[];
  newAnimationSettings?: Record<number, Settings>;
}

const styleAt = (offset: number, { propKeyframes }: Frames): Props => {
  const values = Object.entries(propKeyframes).map(([name, frames]) => [
    name,
    Array.isArray(frames) ? frames.find((frame) => frame.offset === offset)?.value : undefined,
  ]);
  return Object.fromEntries(values.filter(([, value]) => value !== undefined));
};

/** Simulates the CSS animations of react-native-reanimated: a view jumps from its first keyframe to its last. */
export class Keyframes {
  private readonly known = new Map<string, Frames>();
  /** Pending timers by the tag of the animated view. */
  private readonly running = new Map<number, Set<TimerId>>();

  constructor(
    private readonly timers: Timers,
    private readonly animate: (tag: number, props: Props) => void,
  ) {}

  /** Whether an animation is running that will end. */
  get isMoving(): boolean {
    return [...this.running.values()].some(({ size }) => size > 0);
  }

  private end(tag: number): void {
    for (const timer of this.running.get(tag) ?? []) this.timers.clear(timer);
    this.running.delete(tag);
  }

  private apply(tag: number, { animationNames, newAnimationSettings = {} }: Change): void {
    if (!animationNames) return;
    this.end(tag);
    const timers = new Set<TimerId>();
    this.running.set(tag, timers);
    const later = (act: () => void, ms: number) => {
      const timer = this.timers.start(() => {
        timers.delete(timer);
        act();
      }, ms);
      timers.add(timer);
    };
    let style: Props = {};
    const show = (next: Props) => {
      style = next;
      this.animate(tag, style);
    };
    for (const [index, settings] of Object.entries(newAnimationSettings)) {
      const frames = this.known.get(animationNames[Number(index)] ?? '');
      const { duration, delay, iterationCount, fillMode, direction = 'normal' } = settings;
      if (!frames) continue;
      const [first, last] = direction.includes('reverse') ? [1, 0] : [0, 1];
      const begin = () => show({ ...style, ...styleAt(first, frames) });
      if (/both|backwards/.test(fillMode) || delay <= 0) begin();
      else later(begin, delay);
      if (iterationCount === -1 || iterationCount === Number.POSITIVE_INFINITY) continue;
      const finish = () => {
        const others = Object.entries(style).filter(([name]) => !(name in frames.propKeyframes));
        show({ ...Object.fromEntries(others), ...(/both|forwards/.test(fillMode) && styleAt(last, frames)) });
      };
      later(finish, delay + duration * iterationCount);
    }
  }

  readonly module = {
    registerCSSKeyframes: (name: string, _component: string, frames: Frames) => void this.known.set(name, frames),
    applyCSSAnimations: ({ tag }: { tag: number }, _component: string, change: Change) => this.apply(tag, change),
    unregisterCSSAnimations: (tag: number) => {
      this.end(tag);
      this.animate(tag, {});
    },
  };
}

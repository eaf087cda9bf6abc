import type { Body } from '../app/body';
import type { TimerId } from '../app/Timers';
import type { View } from '../tree/view';

interface Said {
  loop?: boolean;
  speed?: number;
  sourceJson?: string;
}

/** Films take their time, and tell when they have ended. */
export class Films {
  private readonly ends = new Map<number, TimerId>();

  constructor(private readonly body: Body) {}

  play(film: View): void {
    const { tree, timers, fire } = this.body;
    this.stop(film);
    const { loop, speed, sourceJson } = tree.latest(film).props as Said;
    if (loop || !sourceJson) return;
    const { ip = 0, op = 60, fr = 60 } = JSON.parse(sourceJson) as Record<string, number>;
    const length = (((op - ip) / fr) * 1000) / Math.abs(speed || 1);
    const end = () => tree.has(film) && fire(film, 'topAnimationFinish', { isCancelled: false });
    this.ends.set(film.tag, timers.start(end, length));
  }

  stop(film: View): void {
    this.body.timers.clear(this.ends.get(film.tag));
  }
}

import { useSyncExternalStore } from 'react';
import type { Thread } from './thread';

/** Must do nothing where it was done already: it is made again when a newer state arrives from the cloud. */
export type Change = (thread: Thread) => Thread;

interface Held {
  stored: Thread;
  /** Shown already, but not yet in the cloud. */
  underWay: readonly Change[];
  shown: Thread;
}

/** The conversations that the user has before them, each as it stands now, for the inbox and for the open thread. */
class Threads {
  private readonly held = new Map<string, Held>();
  private readonly followers = new Set<() => void>();

  readonly follow = (follower: () => void): (() => void) => {
    this.followers.add(follower);
    return () => void this.followers.delete(follower);
  };

  /** As the inbox shows it, or as it was handed over. */
  latest(thread: Thread): Thread {
    return this.held.get(thread.id)?.shown ?? thread;
  }

  private hold(stored: Thread, underWay: readonly Change[]): void {
    const shown = underWay.reduce((thread, change) => change(thread), stored);
    this.held.set(stored.id, { stored, underWay, shown });
    for (const follower of this.followers) follower();
  }

  private of(thread: Thread): Held {
    return this.held.get(thread.id) ?? { stored: thread, underWay: [], shown: thread };
  }

  /** The cloud's latest word on a thread. */
  take(thread: Thread): void {
    this.hold(thread, this.of(thread).underWay);
  }

  /** A change that is in the cloud. */
  change(thread: Thread, change: Change): void {
    const { stored, underWay } = this.of(thread);
    this.hold(change(stored), underWay);
  }

  /** Shows a change while it is written. It goes again if it is refused. */
  async whileWriting<T>(thread: Thread, change: Change, writing: Promise<T>): Promise<T> {
    const { stored, underWay } = this.of(thread);
    this.hold(stored, [...underWay, change]);
    const end = (written: boolean) => {
      const now = this.of(thread);
      this.hold(
        written ? change(now.stored) : now.stored,
        now.underWay.filter((one) => one !== change),
      );
    };
    try {
      const result = await writing;
      end(true);
      return result;
    } catch (error) {
      end(false);
      throw error;
    }
  }

  /** A new inbox reads anew; only what is under way must not be lost. */
  clear(): void {
    for (const [id, { underWay }] of this.held) if (underWay.length === 0) this.held.delete(id);
  }
}

export const threads = new Threads();

export const useThread = (thread: Thread): Thread => useSyncExternalStore(threads.follow, () => threads.latest(thread));

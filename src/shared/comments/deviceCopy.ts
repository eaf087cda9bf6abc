import { models } from '#/app/models';
import type { Comment } from './comment';
import type { CommentPlace } from './places';

type Replies = Readonly<Record<string, readonly Comment[]>>;

function parsed<T>(text: string | null | undefined, otherwise: T): T {
  try {
    return text ? JSON.parse(text) : otherwise;
  } catch {
    return otherwise;
  }
}

/** A conversation as the phone last showed it, for its next opening. */
export class DeviceCopy {
  readonly comments: readonly Comment[] | undefined;
  readonly replies: Replies;
  private latest: readonly Comment[] = [];
  private readonly latestReplies = new Map<string, readonly Comment[]>();

  constructor(private readonly place: CommentPlace) {
    const row = models.get(place.deviceRow, place.about);
    this.comments = parsed(row?.data, undefined);
    this.replies = parsed(row?.datasub, {});
  }

  note(comments: readonly Comment[]): void {
    this.latest = comments;
  }

  noteReplies(comment: string, replies: readonly Comment[]): void {
    this.latestReplies.set(comment, replies);
  }

  /** Replies that were not on the screen this time stay as they are. */
  keep(): void {
    if (this.latest.length === 0) return;
    const data = JSON.stringify(this.latest);
    const datasub = JSON.stringify({ ...this.replies, ...Object.fromEntries(this.latestReplies) });
    models.write(() => models.upsert(this.place.deviceRow, { key: this.place.about, data, datasub }));
  }
}

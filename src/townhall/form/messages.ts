import type { PostKind } from '#/shared/records/posts';

interface Saved {
  isNew: boolean;
  /** The post had files before, and has some now. */
  hadFiles: boolean;
  hasFiles: boolean;
}

/** What a form says when the cloud has the post, before it closes; nothing where it closes at once. English for everybody. */
export function savedMessage(kind: PostKind, { isNew, hadFiles, hasFiles }: Saved): string | undefined {
  if (kind === 'checklist') return undefined;
  const withFiles = hadFiles || hasFiles;
  if (kind === 'poll' && isNew === withFiles) return undefined;
  const done = isNew ? 'created' : 'uploaded';
  return withFiles ? `Media uploaded and ${kind} ${done}!` : `Your ${kind} has been ${done}!`;
}

export const failures = {
  files: 'Media file upload unsuccessful...',
  offline: 'Please check your internet',
  gone: 'This post is not there any more.',
} as const;

import type { PostKind } from '#/shared/records/posts';

interface Saved {
  isNew: boolean;
  /** Before and after saving. */
  hadFiles: boolean;
  hasFiles: boolean;
}

/** Returns the message that shows after saving, in English in every language. Undefined: the form closes at once. */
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
  notSent: 'Not sent. Please try again.',
  gone: 'This post is no longer available.',
} as const;

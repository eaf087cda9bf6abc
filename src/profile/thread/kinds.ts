import type { Thread } from '#/shared/records/threads';

/** The kinds of threads that can be opened. The first one whose `marks` matches counts, or else it's a question. */
export const threadKinds = [
  {
    kind: 'question',
    marks: ({ questions_name, checkinfeedback }: Partial<Thread>) => questions_name && !checkinfeedback,
  },
  { kind: 'peerfeedback', marks: ({ peerfeedback }: Partial<Thread>) => peerfeedback },
  { kind: 'review', marks: ({ reviewgem }: Partial<Thread>) => reviewgem },
  { kind: 'checkin', marks: ({ checkinfeedback }: Partial<Thread>) => checkinfeedback },
  { kind: 'welcome', marks: ({ newemployeefeedback }: Partial<Thread>) => newemployeefeedback },
] as const;

export type ThreadKind = (typeof threadKinds)[number]['kind'];

/** Returns undefined for session feedback, which is only shown as a card. */
export const kindOf = (thread: Partial<Thread>): ThreadKind | undefined =>
  threadKinds.find(({ marks }) => marks(thread))?.kind ?? (thread.sessionfeedback ? undefined : 'question');

/** The kinds of post in the town hall, and the scene that shows each. */
export const postViews = { topic: 'topicView', poll: 'pollView', checklist: 'checklistview' } as const;

export type PostKind = keyof typeof postViews;

export const postPath = (id: string): string => `townhall/${id}`;

/** A poll has one document for each voter, by e-mail address. */
export const votePath = (post: string, email: string): string => `${postPath(post)}/members/${email}`;

import { postPath } from '#/shared/records/posts';
import { needsTranslation } from '#/shared/writing/translate';
import { useTranslated } from '#/shared/writing/useTranslated';
import type { Post, PostRecord } from '../records';

/** What of a post can be translated. */
const textsOf = ({ type, options = [] }: PostRecord): string[] => [
  'title',
  ...(type === 'topic' ? ['description'] : []),
  ...options.map((_, place) => `options.${place}`),
];

/** Whether a translation is offered: once it is known in which language the post is written. */
export function isForeignPost({ type, title_lang, description_lang }: PostRecord, language: string): boolean {
  const written = type === 'topic' ? [title_lang, description_lang] : [title_lang];
  return written.every(Boolean) && written.some((one) => needsTranslation(one, language));
}

/** The post as its reader wants to read it: translated, or as it was written. */
export function useTranslatedPost(post: Post, translated: boolean, onUntranslated: () => void): Post {
  const read = useTranslated(postPath(post.id), post, textsOf(post), { translated, onUntranslated });
  return {
    ...post,
    title: read('title'),
    description: read('description'),
    options: post.options?.map((_, place) => read(`options.${place}`)),
  };
}

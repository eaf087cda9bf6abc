import { useEffect } from 'react';
import { inBackground } from '#/shared/inBackground';
import { useRecord } from '#/shared/reading';
import { inTransaction } from '#/shared/records/documents';
import { postPath } from '#/shared/records/posts';
import { isForeign, Translate } from '#/shared/writing/translate';
import type { Post, PostRecord } from '../records';

interface PostText {
  text: string;
  /** The language in which it is written, once somebody has told it. */
  written?: string;
  /** Its translations by language, and the field that holds them. */
  stored?: Readonly<Record<string, string>>;
  field: string;
}

/** What of a post can be translated. */
function textsOf(post: PostRecord): PostText[] {
  const { type, title, title_lang, title_langs, description = '', description_lang, description_langs } = post;
  const { options = [], options_lang, options_langs } = post;
  return [
    { text: title, written: title_lang, stored: title_langs, field: 'title_langs' },
    ...(type === 'topic'
      ? [{ text: description, written: description_lang, stored: description_langs, field: 'description_langs' }]
      : []),
    ...options.map((text, place) => ({
      text,
      written: options_lang?.[place],
      stored: options_langs?.[place],
      field: `options_langs.${place}`,
    })),
  ];
}

/** Whether a translation is offered: once it is known in which language the post is written. */
export function isForeignPost({ type, title_lang, description_lang }: PostRecord, language: string): boolean {
  const written = type === 'topic' ? [title_lang, description_lang] : [title_lang];
  return written.every(Boolean) && written.some((one) => isForeign(one, language));
}

type Wanted = Pick<PostText, 'text' | 'field'>;

/** What a text reads like in the language of its reader. */
type Translations = Readonly<Record<string, string>>;

/** For the next reader, unless the text was changed meanwhile. */
const keepTranslations = (id: string, language: string, wanted: readonly Wanted[], made: Translations) =>
  inTransaction(async (transaction) => {
    const post = await transaction.read<PostRecord>(postPath(id));
    const present = post ? textsOf(post) : [];
    const kept = wanted.filter(({ text, field }) => present.some((one) => one.field === field && one.text === text));
    if (kept.length === 0) return;
    const values = kept.map(({ text, field }) => [`${field}.${language}`, made[text]]);
    transaction.update(postPath(id), Object.fromEntries(values));
  });

async function readTranslations(id: string, language: string, wanted: readonly Wanted[]): Promise<Translations> {
  const made: Record<string, string> = {};
  for (const { text } of wanted) made[text] ??= await Translate(text, language);
  inBackground(keepTranslations(id, language, wanted, made), 'Translations of a post were not kept');
  return made;
}

/** The post as its reader wants to read it: translated, or as it was written. */
export function useTranslatedPost(post: Post, language: string | undefined, onFailure: () => void): Post {
  const foreign = language
    ? textsOf(post).filter(({ text, written }) => text.trim() && (!written || isForeign(written, language)))
    : [];
  const missing = foreign
    .filter(({ stored }) => language && !stored?.[language])
    .map(({ text, field }) => ({ text, field }));
  const { record: made, failed } = useRecord(
    readTranslations,
    post.id,
    language,
    missing.length > 0 ? missing : undefined,
  );
  useEffect(() => {
    if (failed) onFailure();
  }, [failed, onFailure]);
  if (!language) return post;
  const read = (field: string, text: string) => {
    const one = foreign.find((known) => known.field === field);
    return one?.stored?.[language] ?? (one && made?.[text]) ?? text;
  };
  return {
    ...post,
    title: read('title_langs', post.title),
    description: read('description_langs', post.description ?? ''),
    options: post.options?.map((text, place) => read(`options_langs.${place}`, text)),
  };
}

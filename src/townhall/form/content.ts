import type { UserRow } from '#/app/models';
import { isForEveryone } from '#/shared/audience/choice';
import { recordName } from '#/shared/people/names';
import { deleteField } from '#/shared/records/fields';
import type { Stored } from '#/shared/records/omitUndefined';
import type { PostKind } from '#/shared/records/posts';
import { userTime, zoneOf } from '#/shared/time';
import type { PostRecord } from '../records';
import { type Draft, rules } from './draft';

type Writer = Pick<UserRow, 'email' | 'company' | 'timezone' | 'firstname' | 'lastname'>;

const optionsOf = ({ options }: Draft): string[] => options.flatMap(({ text }) => text || []);

/** What both a new and a changed post take from the form. */
function contentOf(kind: PostKind, draft: Draft, { company }: Writer): Stored {
  const { title, description, comments, respondents, reminder, reminder_day, reminder_time } = draft;
  return {
    title,
    type: kind,
    company,
    comment_disable: !comments,
    ...(rules[kind].describes && { description }),
    ...(rules[kind].options > 0 && { options: optionsOf(draft) }),
    ...(kind === 'checklist' && { respondents, reminder, reminder_day, reminder_time }),
  };
}

export function newPost(kind: PostKind, draft: Draft, user: Writer, now = new Date()): Stored {
  const { email, firstname, lastname, timezone } = user;
  const content = contentOf(kind, draft, user);
  return {
    ...content,
    ...(content.options && { members: content.options.map(() => 0), votes: 0 }),
    ...(isForEveryone(draft.huddles) ? { delete: false } : { delete: 'huddles', huddles: draft.huddles }),
    comments: 0,
    commentsall: 0,
    pined: false,
    create_user: email,
    create_name: recordName(user),
    firstname,
    lastname,
    create_date: userTime(timezone, now),
    timezone: zoneOf(timezone),
  };
}

/** A text that was changed loses its translations: they would tell others the opposite. */
function staleTranslations(stored: PostRecord, content: Stored): Stored {
  const texts = (['title', 'description'] as const).filter(
    (field) => field in content && stored[`${field}_langs`] && stored[field] !== content[field],
  );
  const options = Object.keys(stored.options_langs ?? {}).filter(
    (place) => stored.options?.[Number(place)] !== content.options?.[Number(place)],
  );
  const fields = [...texts.map((field) => `${field}_langs`), ...options.map((place) => `options_langs.${place}`)];
  return Object.fromEntries(fields.map((field) => [field, deleteField()]));
}

/** What a form changes in a post as it is by now: colleagues have voted and ticked meanwhile. */
export function changedPost(stored: PostRecord, draft: Draft, user: Writer, now = new Date()): Stored {
  const content = contentOf(stored.type, draft, user);
  return {
    ...content,
    ...(content.options && {
      members: content.options.map((_: string, place: number) => stored.members?.[place] ?? 0),
    }),
    ...staleTranslations(stored, content),
    ...(isForEveryone(draft.huddles)
      ? { delete: false, huddles: deleteField() }
      : { delete: 'huddles', huddles: draft.huddles }),
    update_date: userTime(user.timezone, now),
  };
}

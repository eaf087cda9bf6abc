import type { UserRow } from '#/app/models';
import { send } from '#/shared/attachments/send';
import type { PickedFile } from '#/shared/device/files';
import { inBackground } from '#/shared/inBackground';
import { initialOf } from '#/shared/language';
import { addDays, deviceDay, userTime, zoneOf } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { drafts } from '#/shared/writing/drafts';
import { type Mentioned, namedIn } from '#/shared/writing/mentions/mentions';
import { saidComments, withComment } from './changes';
import { type Answered, likeOrder, type StoredComment } from './comment';
import { type CommentPlace, repliesPath } from './places';
import { hasComment, newCommentId, saveComment } from './records';

/** What the user is about to say. */
export interface Draft {
  text: string;
  mentioned: readonly Mentioned[];
  picture?: PickedFile;
  answered?: Answered;
  /** Where it was written before, without an answer: the next try writes it there again, so that it stands once. */
  sent?: { collection: string; id: string };
}

export const emptyDraft: Draft = { text: '', mentioned: [] };

export const isEmpty = ({ text, picture }: Draft, { takesBlanks }: Pick<CommentPlace, 'takesBlanks'> = {}): boolean =>
  !(takesBlanks ? text : text.trim()) && !picture;

/** A comment that did not arrive, before what was written since. */
export const withRefused = (refused: Draft, since: Draft): Draft =>
  isEmpty(since)
    ? refused
    : {
        ...refused,
        text: [refused.text, since.text].filter(Boolean).join('\n'),
        mentioned: [...refused.mentioned, ...since.mentioned],
        picture: since.picture ?? refused.picture,
      };

/** After a week it would surprise. */
const placeOf = ({ path }: CommentPlace) => ({ about: `comment/${path}`, until: addDays(deviceDay(), 7) });

/** Keeps what the cloud may not have, but for its picture. An emptied field forgets it. */
export const keepUnsent = (place: CommentPlace, draft: Draft): void =>
  drafts.keep(placeOf(place), draft.text ? { ...draft, picture: undefined } : undefined);

const underWay = new Set<string>();

/** What was said here before the app was closed and never arrived, to say it again. */
export async function unsentComment(place: CommentPlace): Promise<Draft | undefined> {
  const draft = await drafts.read<Draft>(placeOf(place));
  if (!draft?.sent || underWay.has(draft.sent.id)) return undefined;
  return (await hasComment(draft.sent.collection, draft.sent.id)) ? undefined : draft;
}

async function forgetSent(place: CommentPlace, id: string): Promise<void> {
  const kept = await drafts.read<Draft>(placeOf(place));
  if (kept?.sent?.id === id) drafts.forget(placeOf(place).about);
}

/** A comment as it is stored, but for its picture. */
export function commentOf(
  place: CommentPlace,
  user: UserRow,
  draft: Draft,
  now = new Date(),
): Omit<StoredComment, 'id'> {
  const { text, mentioned, answered } = draft;
  const { email, firstname, lastname, company, timezone } = user;
  const createdate = userTime(timezone, now);
  return {
    comments: 0,
    like: 0,
    type: place.type,
    company,
    mparent_id: place.about,
    createdate,
    timezone: zoneOf(timezone),
    likeorder: likeOrder(0, createdate),
    name: `${firstname} ${initialOf(lastname)}`,
    user: email,
    value: text,
    notifications: namedIn(text, mentioned).map((person) => ({ name: `@${person.firstname}`, email: person.email })),
    ...(place.fullNames && { firstname, lastname }),
    ...(answered && {
      parent_id_data: answered.reply ?? '',
      value_mention: answered.reply ? `@${answered.name}` : '',
      notification: answered.user,
      [place.parentField]: answered.comment,
    }),
  };
}

/** The ending that a stored picture takes over. */
const SHORT = 4;

/** It goes on when the conversation is closed. */
const storePicture = (folder: string, id: string, picture: PickedFile): Promise<string> =>
  send(`${folder}/${id}${picture.name.slice(-SHORT)}`, picture, new AbortController().signal);

/**
 * Says it: it stands in the conversation at once, and goes again if the cloud does not take it. Then it comes back, for
 * another try.
 */
export async function sendComment(place: CommentPlace, draft: Draft): Promise<Draft | undefined> {
  const user = currentUser();
  if (!user) return draft;
  const { picture, answered } = draft;
  const collection = answered ? repliesPath(place, answered.comment) : place.path;
  let again = draft;
  try {
    const id = draft.sent?.collection === collection ? draft.sent.id : await newCommentId(collection);
    again = { ...draft, sent: { collection, id } };
    keepUnsent(place, again);
    underWay.add(id);
    const comment = commentOf(place, user, draft);
    await saidComments.change(collection, withComment({ ...comment, id, image: picture?.uri }), async () => {
      const image = place.pictures && picture && (await storePicture(place.pictures, id, picture));
      await saveComment(collection, id, { ...comment, image });
    });
    inBackground(forgetSent(place, id), 'A comment that was sent is still kept');
    return undefined;
  } catch (error) {
    console.warn('A comment was not sent', error);
    return again;
  } finally {
    if (again.sent) underWay.delete(again.sent.id);
  }
}

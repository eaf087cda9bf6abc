import { likeOrder } from '#/shared/comments/comment';
import { initialOf } from '#/shared/language/names';
import { userTime } from '#/shared/time';
import { type Line, talks } from '../chronicle/talks';
import type { Cloud, Fields } from '../feature';
import { detectLanguage } from '../languageModel/detectLanguage';
import { timezoneOf, userOf } from '../records';

const HOUR = 3_600_000;

/** Writes what somebody said, as the app and the back end would have left it. */
export function write(cloud: Cloud, collection: string, about: Fields, line: Line, further: Fields = {}): string {
  const { by, after, text, likes = [], coins, replies = [] } = line;
  const { firstname = '', lastname = '', company, ...writer } = userOf(cloud, by) ?? {};
  const createdate = userTime(timezoneOf(cloud, { ...writer, company }), new Date(about.at + after * HOUR));
  const id = cloud.insert(collection, {
    comments: replies.length,
    createdate,
    like: likes.length,
    likeorder: likeOrder(likes.length, createdate),
    likeusers: likes,
    name: `${firstname} ${initialOf(lastname)}`,
    firstname,
    lastname,
    user: by,
    value: text,
    value_lang: detectLanguage(text),
    notifications: [],
    type: 'townhall',
    company,
    mparent_id: about.id,
    giftcoin: coins,
    ...further,
  });
  for (const user of likes) cloud.put(`${collection}/${id}/likeusers/${user}`, { user, createdate, type: 'like' });
  return id;
}

function writeReplies(cloud: Cloud, collection: string, about: Fields, comment: string, line: Line): void {
  const written: string[] = [];
  for (const reply of line.replies ?? []) {
    const answered = reply.answers === undefined ? undefined : line.replies?.[reply.answers];
    const { firstname, lastname } = userOf(cloud, answered?.by) ?? {};
    const id = write(cloud, `${collection}/${comment}/comments`, about, reply, {
      parent_id_data: reply.answers === undefined ? '' : written[reply.answers],
      value_mention: answered ? `@${firstname} ${initialOf(lastname)}` : '',
      notification: (answered ?? line).by,
      maprent_id2: comment,
    });
    written.push(id);
  }
}

/** First conversations below the posts of a new demo company. */
export function writeTalks(cloud: Cloud): void {
  for (const { id, data } of cloud.documents('townhall')) {
    const lines = talks[data.title];
    const author = userOf(cloud, data.create_user);
    if (!lines || !author) continue;
    const at = Date.parse(`${data.create_date.replace(' ', 'T')}Z`) - timezoneOf(cloud, author) * HOUR;
    const collection = `townhall/${id}/comments`;
    for (const line of lines)
      writeReplies(cloud, collection, { id, at }, write(cloud, collection, { id, at }, line), line);
    const replies = lines.reduce((sum, line) => sum + (line.replies?.length ?? 0), 0);
    cloud.change(`townhall/${id}`, { comments: lines.length, commentsall: lines.length + replies });
  }
}

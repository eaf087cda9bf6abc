import { eventsOf } from '../chronicle';
import type { Cloud, Feature, Fields } from '../feature';
import { noteActivity, tellNews } from '../news';
import { fullName, timeOf, userOf, userPath } from '../records';

/** Who wrote something, and for whom, as its card on the feed tells it. */
function publish(cloud: Cloud, author: Fields, { huddles, ...told }: Fields & { type: string }, date: string): void {
  const card = { ...told, date, send_anony_name: fullName(author), ...(huddles && { actpage: 'huddles', huddles }) };
  const id = tellNews(cloud, author, card);
  noteActivity(cloud, author, { ...told, id, date, createdate: date });
}

function announcePost(cloud: Cloud, id: string, post: Fields): void {
  const author = userOf(cloud, post.create_user);
  const told = { type: `create townhall ${post.type}`, topic_id: id, reason: post.title, huddles: post.huddles };
  if (author) publish(cloud, author, told, post.create_date);
}

const signed = (cloud: Cloud, { email, company, firstname, lastname, ...rest }: Fields, at: Date): Fields => ({
  company,
  create_user: email,
  create_name: `${firstname} ${lastname}`,
  firstname,
  lastname,
  create_date: timeOf(cloud, { ...rest, company }, at),
});

/** The town hall's first posts. */
function write(cloud: Cloud): void {
  const userAt = (email: string): Fields => cloud.get(userPath(email)) ?? {};
  for (const { person, at, post } of eventsOf(cloud, 'posted')) {
    const { votes = {}, shared, ...content } = post;
    const cast = Object.entries<number>(votes);
    const record = {
      ...signed(cloud, userAt(person.email), at),
      ...content,
      comment_disable: post.type === 'checklist',
      comments: 0,
      commentsall: 0,
      pined: false,
      delete: shared ? 'huddles' : false,
      ...(shared && { huddles: [{ key: shared.team, value: cloud.get(`team/${shared.team}/name`), team: true }] }),
      ...(content.options && {
        votes: cast.length,
        members: content.options.map((_: string, place: number) => cast.filter(([, vote]) => vote === place).length),
      }),
    };
    const id = cloud.insert('townhall', record);
    for (const [email, vote] of cast)
      cloud.put(`townhall/${id}/members/${email}`, { email, vote, update_date: timeOf(cloud, userAt(email), at) });
    announcePost(cloud, id, record);
  }
}

/** Each new post is news on the feed of those whom it is meant for. */
export const postNews: Feature = {
  name: 'postNews',
  seed: write,
  reactions(on) {
    on.onDocument('townhall/{id}', ({ cloud, params, before, after }) => {
      if (!before && after) announcePost(cloud, params.id ?? '', after);
    });
  },
};

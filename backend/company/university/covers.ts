import type { Cloud, Feature } from '../feature';
import { pictureAddress } from '../pictures';
import { topics } from './catalogue';

const addressPath = (cover: number): string => `topic_covers/${cover}`;

/** Empty where the pictures have not been drawn. */
export const coverAddress = (cloud: Cloud, cover: number): string => cloud.get<string>(addressPath(cover)) ?? '';

const MOST = 5;

/** What fits a word, however it ends: "cook" and "cooking". */
const fits = (word: string, known: string): boolean =>
  known.startsWith(word) || (known.length > 3 && word.startsWith(known));

/** The search for cover pictures. It knows twelve, and for some words none. */
export const covers: Feature = {
  name: 'covers',
  seed(cloud) {
    for (const { cover } of topics)
      cloud.set(addressPath(cover), pictureAddress(cloud, `images/classrooms/cover_${cover}.png`) ?? null);
  },
  reactions(on) {
    on.onCall('GET', 'search/photos', ({ cloud, query }) => {
      const wanted = (query.get('query') ?? '').toLowerCase().split(/\s+/).filter(Boolean);
      const found = topics.filter(({ name, words }) => {
        const known = `${name} ${words}`.toLowerCase().split(' ');
        return wanted.some((word) => known.some((one) => fits(word, one)));
      });
      const addresses = found.map(({ cover }) => coverAddress(cloud, cover)).filter(Boolean);
      return { json: { results: addresses.slice(0, MOST).map((full) => ({ urls: { full } })) } };
    });
  },
};

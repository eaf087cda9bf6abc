import { services } from '#/app/settings';
import { within } from '#/shared/within';

/** Seconds until a silent service counts as a failure. */
const PATIENCE = 10;

/** The company's own services, by the first part of what is asked of them. */
const bases = {
  cache: services.company,
  zubo: services.company,
  leaderboard: services.leaderboard,
  api: services.messages,
};

type Question = `${keyof typeof bases}/${string}`;

/**
 * Asks one of the company's own services: `askService<Post[]>('api/getmessages', { user, page })`.
 * A question without a body is a plain request for what lies there.
 */
export const askService = <T>(question: Question, body?: object): Promise<T> =>
  within(PATIENCE, async (signal) => {
    const base = bases[question.slice(0, question.indexOf('/')) as keyof typeof bases];
    const sent = body && { method: 'POST', body: JSON.stringify(body) };
    const reply = await fetch(`${base}/${question}`, {
      ...sent,
      headers: { 'Content-Type': 'application/json' },
      signal,
    });
    if (!reply.ok) throw new Error(`${question} was refused: ${reply.status}`);
    return (await reply.json()) as T;
  });

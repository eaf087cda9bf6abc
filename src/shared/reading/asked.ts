import { hashKey } from '@tanstack/react-query';
import { PATIENCE_SECONDS } from '#/shared/within';
import { client } from './client';

interface Asked<T = unknown> {
  /** Where a long list goes on: its pages are asked for one after the other. */
  page: unknown;
  /** When: the answer knows nothing of what the user has changed since. */
  time: number;
  answer: Promise<T>;
}

/** By the questions of the client, until somebody has taken the answer. */
const open = new WeakMap<object, Asked>();

export const questionAt = (queryKey: readonly unknown[]) => client.getQueryCache().get(hashKey(queryKey));

/** Whether an answer is on its way, or lies here. */
export const isUnderWay = (question: object): boolean => open.has(question);

/** The next one to ask gets an answer of their own: this one was taken, or may be older than what they have changed. */
export function forget(queryKey: readonly unknown[]): void {
  const question = questionAt(queryKey);
  if (question) open.delete(question);
}

/** Asks, or joins what was asked before: on a slow line a second question would only stand behind the first. */
export function askOrJoin<T>(queryKey: readonly unknown[], page: unknown, ask: () => Promise<T>): Asked<T> {
  const question = questionAt(queryKey);
  const last = question && open.get(question);
  if (last?.page === page && last && Date.now() - last.time < PATIENCE_SECONDS * 1000) return last as Asked<T>;
  const asked = { page, time: Date.now(), answer: ask() };
  if (question) {
    open.set(question, asked);
    asked.answer.catch(() => open.get(question) === asked && open.delete(question));
  }
  return asked;
}

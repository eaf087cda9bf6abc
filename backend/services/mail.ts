import type { DataSet, Mail } from '../data/dataSet';
import { escapeHtml } from '../html';

/** Newest first. */
export const mailsOf = (set: DataSet): Mail[] =>
  set.mails
    .entries()
    .toSorted(([a], [b]) => (a < b ? 1 : -1))
    .map(([, mail]) => mail);

const withLinks = (text: string) => text.replace(/https?:\/\/[^\s<]*[^\s<.,;:!?)]/g, '<a href="$&">$&</a>');

const STYLE = `body{font:16px/1.5 system-ui,sans-serif;max-width:40rem;margin:2rem auto;padding:0 1rem;color:#26324a;background:#f4f6fa}
article{background:#fff;border-radius:12px;padding:1rem 1.25rem;margin:1rem 0;box-shadow:0 1px 3px #0002}
h2{font-size:1.1rem;margin:0}small{color:#6b7689}p{white-space:pre-wrap;overflow-wrap:anywhere;margin:.75rem 0 0}`;

const article = ({ to, subject, text, sent }: Mail) =>
  `<article><h2>${escapeHtml(subject)}</h2><small>to ${escapeHtml(to)}, <time>${escapeHtml(sent.slice(0, 16).replace('T', ' '))}</time> UTC</small><p>${withLinks(escapeHtml(text))}</p></article>`;

export function mailPage(set: DataSet): string {
  const mails = mailsOf(set).map(article).join('\n') || '<p>Nothing has arrived yet.</p>';
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><meta http-equiv="refresh" content="5">
<title>Mail of ${escapeHtml(set.name)}</title><style>${STYLE}</style><h1>Mail</h1>${mails}</html>`;
}

import type { Cloud } from '../company/feature';
import { isDemoPersona } from '../company/people';
import { type Push, pushesOf } from '../company/pushes';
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
h2{font-size:1.1rem;margin:0}small{color:#6b7689}p{white-space:pre-wrap;overflow-wrap:anywhere;margin:.75rem 0 0}
button{font:inherit;padding:.4rem 1rem;border:0;border-radius:8px;color:#fff;background:#5f32a7;cursor:pointer}`;

/** Opens a notification in the tab or device on which its receiver is signed in. */
const SCRIPT = `document.addEventListener('click', async ({ target }) => {
  const { push } = target.dataset;
  if (push && (await fetch('/push' + location.search, { method: 'POST', body: push })).ok) target.textContent = 'Opened in the app';
});`;

const article = (title: string, { to, sent }: Mail | Push, body: string) =>
  `<article><h2>${escapeHtml(title)}</h2><small>to ${escapeHtml(to)}, <time>${escapeHtml(sent.slice(0, 16).replace('T', ' '))}</time> UTC</small><p>${body}</p></article>`;

const mailArticle = (mail: Mail) => article(mail.subject, mail, withLinks(escapeHtml(mail.text)));

const pushArticle = (push: Push) =>
  article(
    `🔔 ${push.text}`,
    push,
    `<button data-push="${escapeHtml(JSON.stringify({ to: push.to, data: push.data }))}">Open</button>`,
  );

/** Number of push notifications shown for each demo persona, and for all other users together. */
const PUSHES = 20;

/** The latest push notifications. Those to other users don't displace those of a demo persona. */
function latestPushes(cloud: Cloud): Push[] {
  const shown = new Map<string, number>();
  return pushesOf(cloud)
    .toReversed()
    .filter(({ to }) => {
      const receiver = isDemoPersona({ email: to }) ? to : 'others';
      const count = (shown.get(receiver) ?? 0) + 1;
      shown.set(receiver, count);
      return count <= PUSHES;
    });
}

/** Renders the mail and push notifications, newest first. */
export function mailPage(set: DataSet, cloud: Cloud): string {
  const arrived = [
    ...mailsOf(set).map((mail) => ({ sent: mail.sent, html: mailArticle(mail) })),
    ...latestPushes(cloud).map((push) => ({ sent: push.sent, html: pushArticle(push) })),
  ].toSorted((a, b) => b.sent.localeCompare(a.sent));
  const list = arrived.map(({ html }) => html).join('\n') || '<p>Nothing has arrived yet.</p>';
  return `<!doctype html><html lang="en"><meta charset="utf-8"><meta name="viewport" content="width=device-width"><meta http-equiv="refresh" content="5">
<title>Mail of ${escapeHtml(set.name)}</title><style>${STYLE}</style><h1>Mail</h1>${list}<script>${SCRIPT}</script></html>`;
}

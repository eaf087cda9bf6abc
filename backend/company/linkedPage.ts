import { escapeHtml } from '../html';
import type { HttpResponse } from './feature';

/** A small page for a link in a mail or in the app. `body` is HTML. */
export const linkedPage = (title: string, body: string, status = 200): HttpResponse => ({
  status,
  html: `<!doctype html>
<html lang="en">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(title)}</title>
<style>
  body { margin: 0; min-height: 100vh; display: grid; place-items: center; color: #2b2155; font: 16px/1.6 Lato, system-ui, sans-serif; background: #e6dffb }
  main { width: min(320px, 80vw); padding: 24px; text-align: center; overflow-wrap: anywhere; background: #fff; border-radius: 20px }
  img { width: 100%; border-radius: 12px }
  h1 { margin: 16px 0 4px; font-size: 22px; line-height: 1.25 }
  code { font-size: 20px; letter-spacing: 1px }
  button { margin: 8px 4px; padding: 12px 20px; border: 2px solid #5f32a7; border-radius: 12px; color: #5f32a7; font: inherit; font-weight: 700; background: #fff; cursor: pointer }
  button:first-of-type { color: #fff; background: #5f32a7 }
</style>
<main>${body}</main>
</html>`,
});

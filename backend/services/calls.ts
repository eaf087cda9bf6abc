import type { Call, Fields } from '../company/feature';
import type { DataSets } from '../data/dataSets';
import { decodePart, type Exchange, HttpError, parseObject, readBody, sendJson, sendText } from '../http';

/** HTTP services of the demo company: /services/DATA-SET/path */
export async function answerCall({ request, response, url }: Exchange, sets: DataSets): Promise<void> {
  const [name = '', ...path] = url.pathname.split('/').filter(Boolean).slice(1).map(decodePart);
  const method = request.method ?? 'GET';
  const cloud = sets.cloudOf(name);
  const found = sets.reactions.answerFor(method, path);
  if (!found) throw new HttpError(404, `No service answers ${method} ${url.pathname}`);
  const text = (await readBody(request)).toString();
  const body = parseBody(text, request.headers['content-type'] ?? '');
  const call: Call = { cloud, method, params: found.params, query: url.searchParams, headers: request.headers, body };
  const reply = await found.answer(call);
  if ('redirect' in reply) response.writeHead(303, { Location: reply.redirect }).end();
  else if ('html' in reply) sendText(response, reply.status ?? 200, 'text/html', reply.html);
  else sendJson(response, reply.status ?? 200, reply.json);
}

/** Some clients send JSON as plain text, to be spared the browser's question beforehand. */
function parseBody(text: string, type: string): Fields {
  if (type.startsWith('application/x-www-form-urlencoded')) return Object.fromEntries(new URLSearchParams(text));
  if (type.startsWith('application/json') || /^\s*[{[]/.test(text)) return parseObject(text);
  return text as unknown as Fields;
}

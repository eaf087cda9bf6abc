import { randomBytes } from 'node:crypto';
import type { Account, DataSet } from '../data/dataSet';
import { type Exchange, HttpError, parseObject, readBody, sendJson } from '../http';
import type { Client } from './securityRules';

const LIFETIME_SECONDS = 3600;

const part = (content: object) => Buffer.from(JSON.stringify(content)).toString('base64url');

/** Creates an unsigned token, as Firebase's own emulator does. */
function tokenFor(project: string, { id, created }: Account): string {
  const now = Math.floor(Date.now() / 1000);
  const claims = {
    provider_id: 'anonymous',
    auth_time: Math.floor(created / 1000),
    user_id: id,
    sub: id,
    iat: now,
    exp: now + LIFETIME_SECONDS,
    aud: project,
    iss: `https://securetoken.google.com/${project}`,
    firebase: { identities: {}, sign_in_provider: 'anonymous' },
  };
  return `${part({ alg: 'none', typ: 'JWT' })}.${part(claims)}.`;
}

interface Claims {
  user_id?: string;
  aud?: string;
  exp?: number;
}

const claimsIn = (token: unknown): Claims =>
  parseObject<Claims>(Buffer.from(String(token).split('.')[1] ?? '', 'base64url').toString());

const accountIdIn = (token: unknown): string => String(claimsIn(token).user_id);

/** Whether the token was issued for this data set, and has not expired. */
export function isValidToken(set: DataSet, token: unknown): boolean {
  const { aud, exp = 0 } = claimsIn(token);
  return aud === set.name && exp > Date.now() / 1000;
}

/** Returns the client that sent a request. `authorization` is its header, such as "Bearer TOKEN". */
export const clientOf = (set: DataSet, authorization = ''): Client => ({
  set,
  isSignedIn: isValidToken(set, authorization.trim().split(/\s+/).at(-1)),
});

/**
 * Answers anonymous sign-in. These requests contain no project, only the API key, which is the name of the data set.
 */
export async function answerAuth({ request, response, url }: Exchange, set: DataSet): Promise<void> {
  const text = (await readBody(request)).toString();
  try {
    const isRefresh = url.pathname.endsWith('/v1/token');
    const answer = isRefresh ? refresh(set, new URLSearchParams(text)) : act(set, url.pathname.split(':').pop(), text);
    sendJson(response, 200, answer);
  } catch (error) {
    const message = error instanceof Error ? error.message : String(error);
    sendJson(response, 400, { error: { code: 400, message } });
  }
}

function refresh(set: DataSet, form: URLSearchParams) {
  const account = set.accounts.get(form.get('refresh_token') ?? '');
  if (!account) throw new HttpError(400, 'USER_NOT_FOUND');
  const token = tokenFor(set.name, account);
  return {
    id_token: token,
    access_token: token,
    refresh_token: account.id,
    expires_in: String(LIFETIME_SECONDS),
    token_type: 'Bearer',
    user_id: account.id,
    project_id: set.name,
  };
}

function act(set: DataSet, action: string | undefined, text: string) {
  const body = parseObject<{ idToken?: string; email?: string }>(text);
  if (action === 'signUp' && !body.email) {
    const account = { id: randomBytes(21).toString('base64url'), created: Date.now() };
    set.accounts.set(account.id, account);
    return {
      localId: account.id,
      idToken: tokenFor(set.name, account),
      refreshToken: account.id,
      expiresIn: String(LIFETIME_SECONDS),
    };
  }
  if (action === 'lookup') {
    const account = set.accounts.get(accountIdIn(body.idToken));
    if (!account) throw new HttpError(400, 'USER_NOT_FOUND');
    const time = String(account.created);
    return { users: [{ localId: account.id, createdAt: time, lastLoginAt: time }] };
  }
  if (action === 'delete') {
    set.accounts.delete(accountIdIn(body.idToken));
    return {};
  }
  throw new HttpError(400, 'OPERATION_NOT_ALLOWED');
}

import { checkMessageAnswer } from '#/questions/page/checkMessageAnswer';
import type { Wording } from '#/shared/language';

/** Why thanks cannot be sent: told in a dialog, or on a line of the form. */
export type Refusal = { alert: string } | { line: Wording };

/** Thanks say more than an answer does. */
export const LEAST = 36;

const offline = 'Please check your internet';
/** English for everybody. */
export const noInternet: Refusal = { line: [offline, offline] };

interface Form {
  online: boolean;
  /** Of who is thanked. */
  email: string | undefined;
  reason: string;
}

export function refusalOf({ online, email, reason }: Form): Refusal | undefined {
  if (!online) return noInternet;
  if (!email) return { alert: 'User not available' };
  if (!reason) return { alert: 'Please input reason' };
  const flaw = checkMessageAnswer(reason, LEAST);
  return flaw && { line: flaw };
}

import { checkMessageAnswer } from '#/shared/writing/checkMessageAnswer';
import { noInternet, type Refusal } from '../Refused';

/** Thanks say more than an answer does. */
export const LEAST = 36;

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

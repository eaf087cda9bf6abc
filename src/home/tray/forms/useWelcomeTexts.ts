import { useEffect, useState } from 'react';
import type { UserRecord } from '#/shared/records/userRecord';
import { readLastWelcome, type WelcomeTexts } from '../records';

const textsFrom = (last: Partial<WelcomeTexts>, user: UserRecord): WelcomeTexts => ({
  val_introduce: last.val_introduce || user.introduce || '',
  val_welcome_msg: last.val_welcome_msg || '',
  val_welcome_help: last.val_welcome_help || '',
});
const none = textsFrom({}, {});

/** Initial texts of a welcome: the last one that the user sent, or else their own introduction. */
export function useWelcomeTexts(user: UserRecord | undefined): WelcomeTexts {
  const [texts, setTexts] = useState(none);
  useEffect(() => {
    if (user) void readLastWelcome().then((last) => setTexts(textsFrom(last, user)));
  }, [user]);
  return texts;
}

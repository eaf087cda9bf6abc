import { useRef, useState } from 'react';
import type { Wording } from '#/shared/language';
import { kindOf } from '#/shared/running/boosters';
import type { Refusal } from '#/shared/running/refusal';
import { sendBoost } from '#/shared/running/sendBoost';
import { currentUser } from '#/shared/user';
import { swap } from './swap';

const problems: Readonly<Record<Refusal | 'nobody' | 'failed', Wording>> = {
  used: ['You’ve already used today’s booster.', 'คุณใช้บูสเตอร์ของวันนี้ไปแล้ว'],
  'none left': ['You have none of these boosters left.', 'คุณไม่มีบูสเตอร์นี้เหลือแล้ว'],
  silenced: ['You have been silenced. You can use boosters again tomorrow.', 'คุณถูกทำให้เป็นใบ้ ใช้บูสเตอร์ได้อีกครั้งในวันพรุ่งนี้'],
  ridden: [
    "You can't use this booster because you got piggybacked from others. Please change the avatar. The booster that you can use are Need for Speed, Leap and Turbo.",
    'คุณไม่สามารถใช้บูสเตอร์นี้ได้ เพราะมีคนอื่นใช้บูสเตอร์ Piggyback ใส่คุณ กรุณาเปลี่ยนอวาตาร์ สามารถเลือกได้เฉพาะบูสเตอร์ Need for Speed, Leap และ Turbo เท่านั้น',
  ],
  target: ['Please select Runner', 'Please select Runner'],
  nobody: [
    'There’s nobody to swap with right now. You still have your booster, so try again later.',
    'ตอนนี้ยังไม่มีใครให้สลับระยะทางด้วย บูสเตอร์ของคุณยังอยู่ ลองใหม่อีกครั้งภายหลัง',
  ],
  failed: [
    'Your booster was not used: the connection was lost. Please try again.',
    'ยังไม่ได้ใช้บูสเตอร์ เพราะการเชื่อมต่อหลุด กรุณาลองใหม่อีกครั้ง',
  ],
};

/** Returns a function that uses a booster, one at a time, and the reason why the last one could not be used. */
export function useBoost() {
  const running = useRef(false);
  const [busy, setBusy] = useState(false);
  const [problem, setProblem] = useState<Wording>();
  const boost = async (avatar: string, target?: string) => {
    const user = currentUser();
    if (running.current || !user) return;
    running.current = true;
    setBusy(true);
    try {
      const refusal = await (kindOf(avatar) === 'Swap'
        ? swap(user, avatar)
        : sendBoost({ email: user.email, avatar, target }));
      if (refusal) setProblem(problems[refusal]);
    } catch (error) {
      console.warn('The booster was not used', error);
      setProblem(problems.failed);
    } finally {
      running.current = false;
      setBusy(false);
    }
  };
  return {
    busy,
    problem,
    boost,
    reportNoTarget: () => setProblem(problems.target),
    dismiss: () => setProblem(undefined),
  };
}

import type { Wording } from '#/shared/language';
import { type ManagerChain, mention } from './managerChain';

const nobodyReads: Wording = [
  "You're at the top of your organization so your feedback isn't passed on to anyone. But we hope it can be a place for self-reflection and learning!",
  'คุณมีตำแหน่งสูงสุดบนโครงสร้างทีม feedback ของคุณจะไม่ถูกส่งต่อ แต่เราหวังว่าการได้แชร์ feedback เหล่านี้จะช่วยให้คุณได้เรียนรู้และเข้าใจตัวเองมากขึ้น (:',
];

/** Explains who will read the answer. Names the people once `chain` has loaded. */
export function describeReaders(boss: string | null | undefined, chain: ManagerChain | undefined): Wording {
  if (!boss || chain?.placeholder) return nobodyReads;
  const receiver = mention(chain?.receiver);
  const copy = mention(chain?.copy);
  if (!receiver) return ['Your feedback is sent to your direct manager.', 'Feedback ของคุณถูกส่งไปถึงหัวหน้าของคุณ'];
  if (!copy) {
    return [
      `Your feedback is sent to your direct manager (${receiver}).`,
      `Feedback ของคุณถูกส่งไปถึงหัวหน้าของคุณ (${receiver})`,
    ];
  }
  if (chain?.onLeave) {
    return [
      `Your feedback is sent to your skip-level manager (${receiver}) and is copied to your direct manager (${copy}) while they’re on leave.`,
      `ฟีดแบ็กของคุณจะถูกส่งไปที่ (${receiver}) และส่งสำเนาไปถึงหัวหน้าตรงของคุณ (${copy}) ในช่วงที่เขาลาหยุด`,
    ];
  }
  return [
    `Your feedback is sent to your direct manager (${receiver}) and is copied to their direct manager (${copy}).`,
    `feedback ของคุณจะถูกส่งไปยังหัวหน้าของคุณ (${receiver}) และแชร์ให้กับเมเนเจอร์ของหัวหน้า (${copy})`,
  ];
}

import { initialOf, useSay } from '#/shared/language';
import type { Summary } from './summary';

export interface Person {
  email: string;
  firstname?: string;
  lastname?: string;
  isUser: boolean;
}

/** The title of the summary, and its text for a person without recent threads. */
export function useSummaryTexts({ firstname = '', lastname, isUser }: Person): { header: string; nothing: Summary } {
  const say = useSay();
  const name = `${firstname} ${initialOf(lastname)}`.trim();
  if (isUser) {
    return {
      header: say('Based on Your Recent Conversations', 'จากบทสนทนาล่าสุดของคุณ'),
      nothing: {
        overview: say(
          "Looks like you haven't had any conversations with your manager in the last 30 days.",
          'เหมือนว่าคุณกับหัวหน้ายังไม่มีโอกาสได้คุยกันเลยในช่วง 30 วันที่ผ่านมา',
        ),
        highlights: [],
        action: say(
          'Ready to get valuable insights? Start by sharing open-ended feedback with your manager.',
          'วันนี้มีเวลาคุยกันสักหน่อยมั้ย? เริ่มต้นง่ายๆ ด้วยการตอบฟีดแบ็กเพื่อแชร์ความคิดเห็นของคุณให้หัวหน้าฟัง',
        ),
      },
    };
  }
  return {
    header: say(`Based on Recent Conversations with ${name}`, `จากบทสนทนาล่าสุดกับ ${name}`),
    nothing: {
      overview: say(
        `Looks like ${firstname} hasn't shared any feedback or initiated a conversation in the last 30 days.`,
        `ดูเหมือนว่า ${firstname} ไม่ได้แชร์ฟีดแบ็กกับคุณเลยในช่วง 30 วันที่ผ่านมา`,
      ),
      highlights: [],
      action: say(
        "Encourage them to share open-ended thoughts on what's going well, areas for improvement, and how you can best support them.",
        'หาจังหวะชวนให้ทีมตอบคำถามและให้ฟีดแบ็กเกี่ยวกับเรื่องดีๆ ในช่วงนี้ เรื่องที่เราน่าจะทำได้ดีขึ้น และพูดคุยว่าคุณจะช่วยซัพพอร์ตพวกเขาได้อย่างไร',
      ),
    },
  };
}

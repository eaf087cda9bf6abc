import type { Cloud, Fields } from '../feature';

/** A text in English, and in Thai if that differs. */
export type Wording = readonly [english: string, thai?: string];

type MailTemplate = (reward: string, detail: string) => readonly [subject: string, text: string];

const templates = {
  delivered: {
    en: (reward, detail) => [
      `Your reward: ${reward}`,
      `${detail}\n\nYou find it in the app under My Rewards, too. Enjoy!`,
    ],
    th: (reward, detail) => [`ของรางวัลของคุณ: ${reward}`, `${detail}\n\nดูได้ในแอปที่หน้า รางวัลของฉัน เช่นกัน ขอให้มีความสุขนะ`],
  },
  gifted: {
    en: (reward, who) => [`${who} has got your gift`, `${who} can now enjoy: ${reward}. That was kind of you.`],
    th: (reward, who) => [`${who} ได้รับของขวัญของคุณแล้ว`, `${who} ได้รับ ${reward} แล้ว คุณใจดีจริง ๆ`],
  },
  refused: {
    en: (reward) => [`No ${reward} this time`, 'It could not be redeemed, and nothing was taken from your balance.'],
    th: (reward) => [`แลก ${reward} ไม่สำเร็จ`, 'แลกของรางวัลไม่สำเร็จ และไม่มีการหักเหรียญหรือเพชรของคุณ'],
  },
  invited: {
    en: (reward, who) => [
      `${who} invites you: ${reward}`,
      `${who} has started a group reward. You find it in the app's catalogue, where you can take one of its places.`,
    ],
    th: (reward, who) => [`${who} ชวนคุณ: ${reward}`, `${who} เริ่มแลกของรางวัลแบบกลุ่ม เข้าร่วมได้ในรายการของรางวัลในแอป`],
  },
} satisfies Record<string, { en: MailTemplate; th: MailTemplate }>;

const greetings = { en: 'Hello', th: 'สวัสดีคุณ' };

/** Sends a mail about a reward, in Thai or English. */
export function rewardMail(
  cloud: Cloud,
  to: Fields,
  about: keyof typeof templates,
  reward: Fields | null,
  detail: Wording = [''],
): void {
  const language = to.language === 'th' ? 'th' : 'en';
  const name = (language === 'th' ? reward?.reward : reward?.reward_en) ?? '';
  const [subject, text] = templates[about][language](name, (language === 'th' && detail[1]) || detail[0]);
  const greeting = `${greetings[language]}${language === 'en' ? ' ' : ''}${to.firstname}`;
  cloud.sendMail(to.email, subject, `${greeting},\n\n${text}`);
}

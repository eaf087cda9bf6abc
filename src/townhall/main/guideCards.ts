import type { PictureSource } from '#/shared/common/pictureSource';
import type { Wording } from '#/shared/language';

interface GuideCard {
  picture: PictureSource;
  title: Wording;
  text: Wording;
  note?: Wording;
  /** English in every language. */
  button: string;
}

export const cards: readonly GuideCard[] = [
  {
    picture: require('#/images/guide_townhall/guide_townhall_1.png'),
    title: ['Better Discussions', 'เพื่อบทสนทนาที่ดีกว่าที่เคย'],
    text: [
      'Create and contribute to discussion topics and polls. Tap into the vast knowledge in our community.',
      'สร้าง/คอมเม้นต์กระทู้หรือโพลต่างๆ เพื่อเข้าสู่แหล่งรวมสารพันเรื่องราวน่าสนใจในองค์กรของคุณ',
    ],
    button: 'GO ON',
  },
  {
    picture: require('#/images/guide_townhall/guide_townhall_2.png'),
    title: ['Gift +1 Coin', 'ถูกใจให้ +1 เหรียญ'],
    text: [
      'Impressed with a discussion topic or comment? You can gift +1 coin to show your appreciation!',
      'เมื่อเจอกระทู้หรือคอมเม้นต์โดนใจ สามารถให้ +1 เหรียญกับคนที่ตั้งกระทู้หรือข้อความนั้นๆ ได้',
    ],
    note: ['Note: The coin will be deducted from your coin balance', 'ปล. เหรียญที่ให้จะถูกหักจากเหรียญสะสมของคุณเอง'],
    button: 'SHOW ME HOW',
  },
  {
    picture: require('#/images/guide_townhall/guide_townhall_3.png'),
    title: ['Tap and Hold', 'แตะแล้วกดค้าง'],
    text: [
      'Tap and hold on a topic header or comment to gift a coin or select other useful options',
      'กดค้างที่หัวข้อหรือคอมเม้นต์ที่ต้องการ เพื่อเลือกว่าจะให้เหรียญเพื่อน ลบ หรือใช้ตัวเลือกอื่นๆ',
    ],
    button: 'GOT IT',
  },
];

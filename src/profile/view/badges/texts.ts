interface Congratulation {
  thai: readonly [string, string];
  one: readonly [string, string];
  several: readonly [string, string];
}

const english = (track: string, praise: string, praiseOfSeveral = praise) => ({
  one: [`You've unlocked an achievement in the ${track} Track.`, praise] as const,
  several: [`You've unlocked achievements in the ${track} Track.`, praiseOfSeveral] as const,
});

/** Congratulations for new badges, by track. */
export const congratulations: Readonly<Record<string, Congratulation>> = {
  Knowledge: {
    thai: ['คุณได้ปลดล็อกความสำเร็จด้าน Knowledge', 'เราเห็นความพยายามในการเรียนรู้และช่วยเพิ่มทักษะให้ผู้อื่นของคุณนะ เก่งมาก !'],
    ...english(
      'Knowledge',
      'Your effort to learn and up-skill others is being noticed. Well done!',
      'Your effort to learn and up-skill others is being noticed. Well done',
    ),
  },
  Initiative: {
    thai: ['คุณได้ปลดล็อกความสำเร็จด้าน Initiative', 'พลังแห่งการลงมือทำและผลดีที่ส่งถึงคนรอบข้างมีความสำคัญนะ ทำต่อไปนะ !'],
    ...english('Initiative', 'Your power to act and impact those around you matters. Keep it up!'),
  },
  Contributor: {
    thai: ['คุณได้ปลดล็อกความสำเร็จด้าน Contributor', 'สิ่งที่คุณแบ่งปันมีคุณค่าต่อผู้อื่นมาก คุณนี่สุดยอดเลย'],
    ...english('Contributor', 'Your contributions are invaluable to your community. You are awesome.'),
  },
  Leadership: {
    thai: ['คุณได้ปลดล็อกความสำเร็จด้าน Leadership', 'ขอบคุณสำหรับความทุ่มเทและเป็นตัวอย่างที่ดีให้ผู้อื่น !'],
    ...english('Leadership', 'Thank you for putting in the extra effort and setting a great example for others!'),
  },
  Health: {
    thai: ['คุณได้ปลดล็อกความสำเร็จด้าน Health', 'ยอดมากที่ดูแลสุขภาพและทำตัวกระฉับกระเฉง ตั้งใจทำต่อไปนะ !'],
    ...english('Health', "Great work keeping fit and active. Let's keep on going!"),
  },
};

const thaiNames: Readonly<Record<string, string>> = {
  Knowledge: 'ความรู้',
  Initiative: 'การริเริ่ม',
  Contributor: 'การมีส่วนร่วม',
  Leadership: 'ภาวะผู้นำ',
  Health: 'สุขภาพ',
};

export const trackName = (name: string, language: string): string => (language === 'th' && thaiNames[name]) || name;

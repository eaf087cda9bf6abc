import type { Wording } from '#/shared/language';

interface SightToSee {
  picture: number;
  heading: string;
  detail: Wording;
}

/** The guide's texts about each building. */
export const sightsToSee: readonly SightToSee[] = [
  {
    picture: require('#/images/village_guide/guidem-house.png'),
    heading: 'Houses',
    detail: [
      'Join a house and help your house gain experience points and level up!',
      'ร่วมมือกันกับเพื่อนในบ้าน เพิ่มคะแนน XP เพื่อทำให้บ้านของคุณ level up!',
    ],
  },
  {
    picture: require('#/images/village_guide/guidem-townhall.png'),
    heading: 'Town Hall',
    detail: [
      'View and participate in conversations trending in your community',
      'ติดตามและร่วมพูดคุยเรื่องที่กำลังติดเทรนด์ใน community ของคุณ',
    ],
  },
  {
    picture: require('#/images/village_guide/guidem-university.png'),
    heading: 'University',
    detail: [
      'Create or join sessions as a place to learn and engage with others',
      'สร้างและเข้าร่วม session ใน University เพื่อเรียนรู้สิ่งใหม่ๆ จากคนรอบตัว',
    ],
  },
  {
    picture: require('#/images/village_guide/guidem-runningtrack.png'),
    heading: 'Running Track',
    detail: [
      'Compete and help your house reach distance milestones each month',
      'เดิน/วิ่งเพื่อเก็บระยะให้ได้ตามเป้าหมายของบ้านในแต่ละเดือน',
    ],
  },
  {
    picture: require('#/images/village_guide/guidem-giftshop.png'),
    heading: 'Gift Shop',
    detail: [
      'Use your coins to gift rewards to your friends and colleagues at work',
      'ใช้เหรียญแลกของขวัญ แทนคำขอบคุณให้แก่เพื่อนร่วมงาน',
    ],
  },
  {
    picture: require('#/images/village_guide/guidem-battlemode.png'),
    heading: 'Battle Stadium',
    detail: [
      'Compete on fun weekly missions with your house for pride and glory',
      'ร่วมทำภารกิจแบทเทิลประจำสัปดาห์ เพื่อชัยชนะของบ้านอันทรงเกียรติของคุณ',
    ],
  },
];

export interface TourPage {
  picture: number;
  english: string;
  thai: string;
  /** Space below the sentence. */
  foot: number;
}

/** The tour of the app, page by page. */
export const tour: readonly TourPage[] = [
  {
    picture: require('#/images/User_Guide1.jpg'),
    english: "Welcome! We're so happy you're here. Join me for a quick tour, I'll show you what Brevola is all about",
    thai: 'ยินดีต้อนรับสู่ Brevola! แวะอ่านตรงนี้ซักนิด เพื่อทำความรู้จักกับเราซักหน่อย',
    foot: 60,
  },
  {
    picture: require('#/images/User_Guide2.jpg'),
    english: "Every day, you'll get a few questions about how you feel at work",
    thai: 'ในแต่ละวัน คุณจะได้รับคำถามเกี่ยวกับตัวคุณและเรื่องต่างๆ ในที่ทำงาน',
    foot: 70,
  },
  {
    picture: require('#/images/User_Guide3.jpg'),
    english: 'Earn coins as you answer questions. You can also get coins from people around you!',
    thai: 'เก็บเหรียญจากการตอบคำถาม หรือเมื่อเพื่อนร่วมงานส่งให้แทนคำขอบคุณ',
    foot: 70,
  },
  {
    picture: require('#/images/User_Guide4.jpg'),
    english: 'Earn gems from your managers as they give out gems to top performers each month',
    thai: 'พนักงานที่มีผลงานโดดเด่น รอรับเพชรจากหัวหน้าได้ทุกๆ สิ้นเดือน',
    foot: 70,
  },
  {
    picture: require('#/images/User_Guide5.jpg'),
    english: "Redeem special rewards with the coins and gems you've collected",
    thai: 'แลกรับของรางวัลได้ทันที เมื่อสะสมเหรียญและเพชรครบตามเงื่อนไข',
    foot: 70,
  },
  {
    picture: require('#/images/User_Guide6.jpg'),
    english: "It's that easy! It's time to answer some questions and earn some coins. Let's get started!",
    thai: 'ไม่ยากอย่างที่คิดใช่ไหมล่ะ? มาเริ่มตอบคำถามและสะสมเหรียญกันเลยดีกว่า!',
    foot: 70,
  },
];

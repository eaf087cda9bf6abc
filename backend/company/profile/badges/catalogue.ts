import {
  type ActivityCount,
  answers,
  carefulAnswers,
  carefulThanks,
  kilometres,
  lessonsRead,
  medals,
  mornings,
  peopleAsked,
  peopleReviewed,
  peopleThanked,
  posts,
  sessionsHeld,
  sessionsJoined,
  skillsWith,
  thanksGiven,
  valuesShown,
  welcomes,
} from './activityCounts';

type Condition = readonly [count: ActivityCount, times: number];

export interface Badge {
  /** `{count}` is replaced by the user's progress, `{count1}` by that of the second condition. */
  en: string;
  th: string;
  needs: readonly [Condition] | readonly [Condition, Condition];
}

/** Badges by track, with one for each of six levels. */
export const badges: Readonly<Record<string, readonly Badge[]>> = {
  Knowledge: [
    {
      en: 'Reach 250 points in a power skill.',
      th: 'ทำคะแนนทักษะใดทักษะหนึ่งให้ถึง 250',
      needs: [[skillsWith(250), 1]],
    },
    {
      en: 'Join a session led by a colleague.',
      th: 'เข้าร่วมเซสชั่นที่เพื่อนร่วมงานจัด',
      needs: [[sessionsJoined, 1]],
    },
    {
      en: 'Reach 250 points in all six power skills. You have {count}.',
      th: 'ทำคะแนนให้ถึง 250 ครบทั้งหกทักษะ ตอนนี้ได้แล้ว {count} ทักษะ',
      needs: [[skillsWith(250), 6]],
    },
    {
      en: 'Read 5 lessons of your learning plans. You have read {count}.',
      th: 'อ่านบทเรียนในแผนการเรียนรู้ 5 บท อ่านแล้ว {count} บท',
      needs: [[lessonsRead, 5]],
    },
    {
      en: 'Share what you know: hold a session for your colleagues.',
      th: 'แบ่งปันสิ่งที่คุณรู้ด้วยการจัดเซสชั่นให้เพื่อนร่วมงาน',
      needs: [[sessionsHeld, 1]],
    },
    {
      en: 'Reach 1,000 points in all six power skills, and hold 3 sessions. So far: {count} skills, {count1} sessions.',
      th: 'ทำคะแนนให้ถึง 1,000 ครบทั้งหกทักษะ และจัด 3 เซสชั่น ตอนนี้ได้ {count} ทักษะ และ {count1} เซสชั่น',
      needs: [
        [skillsWith(1000), 6],
        [sessionsHeld, 3],
      ],
    },
  ],
  Initiative: [
    {
      en: 'Check in with a colleague from their profile.',
      th: 'เช็กอินกับเพื่อนร่วมงานจากหน้าโปรไฟล์',
      needs: [[peopleAsked, 1]],
    },
    {
      en: 'Start a topic, a poll or a checklist in the town hall.',
      th: 'สร้างหัวข้อ โพลล์ หรือเช็กลิสต์ในทาวน์ฮอลล์',
      needs: [[posts, 1]],
    },
    {
      en: 'Tell 3 colleagues what you think of their work. So far: {count}.',
      th: 'ให้ฟีดแบ็กเรื่องงานกับเพื่อนร่วมงาน 3 คน ให้แล้ว {count} คน',
      needs: [[peopleReviewed, 3]],
    },
    {
      en: 'Welcome 3 new colleagues. So far: {count}.',
      th: 'เขียนต้อนรับเพื่อนร่วมงานใหม่ 3 คน เขียนแล้ว {count} คน',
      needs: [[welcomes, 3]],
    },
    {
      en: 'Check in with 5 different colleagues. So far: {count}.',
      th: 'เช็กอินกับเพื่อนร่วมงาน 5 คน ทำแล้ว {count} คน',
      needs: [[peopleAsked, 5]],
    },
    {
      en: 'Start 5 posts in the town hall, and review the work of 10 colleagues. So far: {count} posts, {count1} colleagues.',
      th: 'สร้าง 5 โพสต์ในทาวน์ฮอลล์ และให้ฟีดแบ็กเรื่องงาน 10 คน ตอนนี้ได้ {count} โพสต์ และ {count1} คน',
      needs: [
        [posts, 5],
        [peopleReviewed, 10],
      ],
    },
  ],
  Contributor: [
    {
      en: 'Answer 10 open questions. So far: {count}.',
      th: 'ตอบคำถามปลายเปิด 10 ข้อ ตอบแล้ว {count} ข้อ',
      needs: [[answers, 10]],
    },
    {
      en: 'Write 5 answers that count as Super Feedback. So far: {count}.',
      th: 'เขียนสุดยอดฟีดแบ็ก 5 ครั้ง เขียนแล้ว {count} ครั้ง',
      needs: [[carefulAnswers, 5]],
    },
    {
      en: 'Answer 50 open questions. So far: {count}.',
      th: 'ตอบคำถามปลายเปิด 50 ข้อ ตอบแล้ว {count} ข้อ',
      needs: [[answers, 50]],
    },
    {
      en: 'Write 25 answers that count as Super Feedback. So far: {count}.',
      th: 'เขียนสุดยอดฟีดแบ็ก 25 ครั้ง เขียนแล้ว {count} ครั้ง',
      needs: [[carefulAnswers, 25]],
    },
    {
      en: 'Answer 100 open questions. So far: {count}.',
      th: 'ตอบคำถามปลายเปิด 100 ข้อ ตอบแล้ว {count} ข้อ',
      needs: [[answers, 100]],
    },
    {
      en: 'Answer 250 open questions, 100 of them with Super Feedback. So far: {count}, and {count1}.',
      th: 'ตอบคำถามปลายเปิด 250 ข้อ และเป็นสุดยอดฟีดแบ็ก 100 ข้อ ตอนนี้ได้ {count} และ {count1} ข้อ',
      needs: [
        [answers, 250],
        [carefulAnswers, 100],
      ],
    },
  ],
  Leadership: [
    {
      en: 'Thank a colleague with coins or a gem.',
      th: 'ขอบคุณเพื่อนร่วมงานด้วยเหรียญหรือเพชร',
      needs: [[thanksGiven, 1]],
    },
    {
      en: 'Thank 5 different colleagues. So far: {count}.',
      th: 'ขอบคุณเพื่อนร่วมงาน 5 คน ทำแล้ว {count} คน',
      needs: [[peopleThanked, 5]],
    },
    {
      en: 'Show 4 company values in your thanks. So far: {count}.',
      th: 'ชื่นชมด้วยค่านิยมขององค์กรให้ครบ 4 ข้อ ตอนนี้ได้ {count} ข้อ',
      needs: [[valuesShown, 4]],
    },
    {
      en: 'Receive a medal from one of your leaders.',
      th: 'ได้รับเหรียญรางวัลจากผู้นำ',
      needs: [[medals, 1]],
    },
    {
      en: 'Thank 15 different colleagues. So far: {count}.',
      th: 'ขอบคุณเพื่อนร่วมงาน 15 คน ทำแล้ว {count} คน',
      needs: [[peopleThanked, 15]],
    },
    {
      en: 'Thank colleagues 50 times, 10 of them with a Super Recognition. So far: {count}, and {count1}.',
      th: 'ขอบคุณเพื่อนร่วมงาน 50 ครั้ง และเป็นสุดยอดของการชื่นชม 10 ครั้ง ตอนนี้ได้ {count} และ {count1} ครั้ง',
      needs: [
        [thanksGiven, 50],
        [carefulThanks, 10],
      ],
    },
  ],
  Health: [
    {
      en: 'Walk or run your first kilometer.',
      th: 'เดินหรือวิ่งให้ครบกิโลเมตรแรก',
      needs: [[kilometres, 1]],
    },
    {
      en: 'Walk or run 3 kilometers. So far: {count}.',
      th: 'เดินหรือวิ่ง 3 กิโลเมตร ทำแล้ว {count} กิโลเมตร',
      needs: [[kilometres, 3]],
    },
    {
      en: 'Walk or run 10 kilometers. So far: {count}.',
      th: 'เดินหรือวิ่ง 10 กิโลเมตร ทำแล้ว {count} กิโลเมตร',
      needs: [[kilometres, 10]],
    },
    {
      en: 'Walk or run 50 kilometers. So far: {count}.',
      th: 'เดินหรือวิ่ง 50 กิโลเมตร ทำแล้ว {count} กิโลเมตร',
      needs: [[kilometres, 50]],
    },
    {
      en: 'Walk or run 100 kilometers. So far: {count}.',
      th: 'เดินหรือวิ่ง 100 กิโลเมตร ทำแล้ว {count} กิโลเมตร',
      needs: [[kilometres, 100]],
    },
    {
      en: 'Walk or run 200 kilometers, and check in on 100 mornings. So far: {count} kilometers, {count1} mornings.',
      th: 'เดินหรือวิ่ง 200 กิโลเมตร และเช็กอิน 100 วัน ตอนนี้ได้ {count} กิโลเมตร และ {count1} วัน',
      needs: [
        [kilometres, 200],
        [mornings, 100],
      ],
    },
  ],
};

/** Coins and house experience for a badge. */
export const rewardOf = (level: number): { coin: number; xp: number } => ({ coin: 5 * level, xp: 2 * level });

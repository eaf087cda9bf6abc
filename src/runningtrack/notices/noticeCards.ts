import type { GuideContent } from '../GuideCard';

const recharged = {
  picture: require('#/images/running_track/Noti_Booster.png'),
  heading: ['Boosters Recharged!', 'Boosters Recharged!'],
  button: ['START NOW', 'START NOW'],
} as const;

/** Cards that explain something when it first happens. */
export const noticeCards = {
  pickUp: {
    picture: require('#/images/running_track/img_guide_pickupbooster.png'),
    heading: ['Pick up Boosters!', 'Pick up Boosters!'],
    texts: [
      [
        'Boosters can be picked up from the running track, refreshed weekly.',
        'เก็บ Boosters พิเศษใน Running Track ก่อนใครได้ทุกสัปดาห์',
      ],
      [
        'It’s first come first serve so get on the track early each week or else you may miss out!',
        'มาก่อนมีสิทธิ์ก่อน จำกัด 1 วันต่อ 1 สิทธิ์เท่านั้น ช้าอดหมดแล้วรออาทิตย์หน้าเลยน้า!',
      ],
    ],
    button: ['YAY! GOT IT!', 'อ่านและเข้าใจแล้ว!'],
  },
  recharged: {
    ...recharged,
    texts: [
      [
        "The start of a new month means that your Running Track Boosters have been recharged! It's time to shine!",
        'เดือนใหม่แล้น~ Boosters ทั้งหมดใน Running Track จะสามารถกลับมาใช้งานเต็มที่ได้อีกครั้ง! ใช้ก่อนได้สิทธิก่อนนะ ลุย!',
      ],
    ],
  },
  /** For users to whom the back end has given an extra booster. */
  extra: {
    ...recharged,
    texts: [
      [
        "The start of a new month means that your Running Track Boosters have been recharged! And you've been selected to get an extra Need for Speed booster for your house!",
        'เดือนใหม่แล้น~ Boosters ทั้งหมดจะสามารถกลับมาใช้งานเต็มที่ได้อีกครั้ง! และ"คุณ" คือผู้ถูกเลือกให้มี booster พิเศษ Need for Speed เพื่อเพิ่มระยะทางให้กับบ้านของคุณ!',
      ],
    ],
  },
} satisfies Record<string, GuideContent>;

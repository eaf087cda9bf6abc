import { Platform } from 'react-native';
import type { GuideContent } from '../GuideCard';

const isApple = Platform.OS === 'ios';
const store = isApple ? 'Apple Health' : 'Google Fit';

/** Cards that lead to the permission to read the phone's health data. */
export const setupGuide: readonly GuideContent[] = [
  {
    picture: require('#/images/running_track/running_setup_1.png'),
    heading: ['Running Track', 'รันนิ่งแทร็ก'],
    texts: [
      [
        'Put your best running shoes on, it’s time to get on the running track.',
        'วอร์มร่างกายให้พร้อม อย่ามัวแต่นั่งอยู่กับที่ ออกไปเดินยืดเส้นยืดสาย เพื่อสุขภาพที่ดีและโบนัส XP สำหรับผู้ชนะของทุกเดือน',
      ],
      ['Compete with your peers and help your house win bonus XP!', 'GO! GO! GO!'],
    ],
    button: ['GET STARTED', 'GET STARTED'],
  },
  {
    picture: isApple
      ? require('#/images/running_track/running_setup_2_ios.png')
      : require('#/images/running_track/running_setup_2.png'),
    heading: [`Connect with ${store}`, `Connect with ${store}`],
    texts: [
      [
        `To track your distance and steps, we need to connect to ${store} on your device${isApple ? '' : '.'}`,
        `เพื่อการนับ step ที่แม่นยำ เราจำเป็นต้องขอเชื่อมต่อกับ ${store} บนมือถือของคุณ`,
      ],
    ],
    button: ['CONNECT', 'CONNECT'],
  },
  {
    picture: require('#/images/running_track/running_setup_3_new.png'),
    heading: ['Ready. Set. Go!', 'Ready. Set. Go!'],
    texts: [
      [
        'Ready your boosters! You’re all set up — it’s time to out run your peers.',
        'อุปกรณ์ของคุณพร้อมแล้ว! ลงสู่ลู่วิ่งเพื่อเริ่มการแข่งขัน',
      ],
      [
        'Complete stages, unlock avatars, and use boosters to build your lead!',
        'ปลดล็อคสเตจและอวาตาร์เพื่อใช้ความสามารถพิเศษในการช่วยวิ่งแข่งขันได้!',
      ],
    ],
    button: ['START NOW', 'START NOW'],
  },
];

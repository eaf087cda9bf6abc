import {
  aiman,
  arthit,
  chloe,
  farah,
  hafiz,
  helena,
  james,
  kanya,
  malee,
  nattapong,
  oliver,
  siriporn,
  tom,
} from '../demoEmails';
import type { SeedPost } from './posts';
import type { DatedSession, SessionPlan } from './sessions';

/** A text, and its translation for readers of the other language. */
type TranslatedText = readonly [text: string, translated: string];

interface Draft extends Pick<SeedPost, 'type' | 'turnout' | 'coins'> {
  time: string;
  who: string;
  title: TranslatedText;
  description?: TranslatedText;
  options?: readonly TranslatedText[];
}

const drafts: readonly Draft[] = [
  {
    time: '10:20',
    who: chloe,
    type: 'topic',
    title: ['What forty quiet minutes taught us', 'สี่สิบนาทีที่ระบบเงียบสอนอะไรเรา'],
    description: [
      'One cable, nobody to blame, and a page about it that is short. The third paragraph saves you an evening.',
      'สายเส้นเดียว ไม่มีใครผิด และสรุปสั้นๆ หนึ่งหน้า ย่อหน้าที่สามช่วยให้คุณได้เย็นวันหนึ่งคืนมา',
    ],
    coins: 3,
  },
  {
    time: '11:30',
    who: tom,
    type: 'poll',
    title: ['One screen or two?', 'จอเดียวหรือสองจอดี'],
    options: [
      ['One, and a window', 'จอเดียว กับหน้าต่างหนึ่งบาน'],
      ['Two', 'สองจอ'],
      ['Three, and no window', 'สามจอ ไม่ต้องมีหน้าต่าง'],
    ],
    turnout: [9, 14, 3],
  },
  {
    time: '09:10',
    who: malee,
    type: 'topic',
    title: ['ต้นมะลิหน้าออฟฟิศออกดอกแล้ว', 'The jasmine by the entrance is in flower'],
    description: [
      'เดินผ่านแล้วลองหยุดสักนาที หอมจนลืมไปเลยว่ากำลังจะเข้าประชุม',
      'Stop for a minute as you walk by. You may forget that you were on your way to a meeting.',
    ],
    coins: 2,
  },
  {
    time: '15:40',
    who: nattapong,
    type: 'checklist',
    title: ['Before you call it done', 'ก่อนจะบอกว่าเสร็จแล้ว'],
    options: [
      ['Somebody else has tried it', 'มีคนอื่นลองใช้แล้ว'],
      ['The help page tells the truth again', 'หน้าช่วยเหลือตรงกับของจริงแล้ว'],
      ['Nobody has to ask you how it works', 'ไม่มีใครต้องถามคุณว่าใช้ยังไง'],
    ],
    turnout: [11, 5, 8],
  },
  {
    time: '12:05',
    who: farah,
    type: 'topic',
    title: ['Two tickets for Saturday', 'มีตั๋วคอนเสิร์ตวันเสาร์สองใบ'],
    description: [
      'My sister has a cold, and the orchestra plays anyway. Whoever asks first sits first.',
      'พี่สาวเป็นหวัด แต่วงออร์เคสตรายังเล่นตามเดิม ใครขอก่อนได้นั่งก่อน',
    ],
  },
  {
    time: '16:15',
    who: oliver,
    type: 'poll',
    title: ['Our newsletter needs a name', 'จดหมายข่าวของเรายังไม่มีชื่อ'],
    options: [
      ['The Weekly Leaf', 'ใบไม้รายสัปดาห์'],
      ['Read Me First', 'อ่านฉันก่อน'],
      ['Page Two', 'หน้าสอง'],
    ],
    turnout: [7, 12, 6],
  },
  {
    time: '09:30',
    who: siriporn,
    type: 'topic',
    title: ['ตรวจสุขภาพประจำปีมาแล้ว', 'It is time for the yearly check-up'],
    description: [
      'ลงชื่อได้ถึงวันศุกร์ งดอาหารแค่คืนเดียว แล้วมีข้าวต้มร้อนๆ รออยู่',
      'Put your name down by Friday. One evening without a snack, and warm rice soup waits at the end.',
    ],
  },
  {
    time: '10:45',
    who: helena,
    type: 'topic',
    title: ['What are we proud of?', 'เราภูมิใจในเรื่องไหน'],
    description: [
      'The board has asked me. I would rather quote you than myself.',
      'คณะกรรมการถามมา ฉันอยากตอบด้วยคำพูดของพวกคุณมากกว่าของตัวเอง',
    ],
    coins: 2,
  },
  {
    time: '14:00',
    who: aiman,
    type: 'checklist',
    title: ['A desk that does not hurt', 'โต๊ะทำงานที่ไม่ทำให้ปวดหลัง'],
    options: [
      ['The screen stands at eye height', 'จออยู่ระดับสายตา'],
      ['Both feet on the floor', 'วางเท้าทั้งสองข้างบนพื้น'],
      ['Up and about once an hour', 'ลุกเดินชั่วโมงละครั้ง'],
    ],
    turnout: [13, 16, 4],
  },
  {
    time: '11:10',
    who: james,
    type: 'topic',
    title: ['A customer has sent us a poem', 'ลูกค้าส่งกลอนมาให้เรา'],
    description: [
      'It rhymes “delivery” with “finally”. We have earned both halves.',
      'กลอนบทนี้เอาคำว่า “ส่งถึงที่” มาสัมผัสกับ “เสียที” เราสมควรได้ยินทั้งสองคำ',
    ],
    coins: 5,
  },
  {
    time: '13:20',
    who: kanya,
    type: 'topic',
    title: ['Lost: one blue glove', 'ถุงมือสีฟ้าหายหนึ่งข้าง'],
    description: [
      'The left one. The right one lies on my desk and misses it.',
      'ข้างซ้ายหาย ข้างขวายังอยู่บนโต๊ะและคิดถึงมันมาก',
    ],
  },
  {
    time: '10:00',
    who: hafiz,
    type: 'topic',
    title: ['A roof for our bicycles', 'ที่จอดจักรยานมีหลังคาแล้ว'],
    description: [
      'Twelve new stands behind the building. The pump is on a chain, not in hiding.',
      'ที่จอดใหม่สิบสองคันอยู่หลังตึก ที่สูบลมล่ามโซ่ไว้ ไม่ได้ซ่อน',
    ],
    coins: 1,
  },
  {
    time: '17:30',
    who: arthit,
    type: 'topic',
    title: ['หาเพื่อนวิ่งตอนเย็น', 'Anyone up for an evening run?'],
    description: [
      'รอบสวนสองรอบ แล้วไปกินก๋วยเตี๋ยวต่อ ช่วงหลังสำคัญกว่า',
      'Twice round the park, then noodles. The second part matters more.',
    ],
  },
  {
    time: '09:45',
    who: tom,
    type: 'topic',
    title: ['The coffee machine works again', 'เครื่องชงกาแฟกลับมาแล้ว'],
    description: [
      'It only wanted to be cleaned. It had said so every morning, on the small screen that nobody reads.',
      'มันแค่อยากให้ล้าง และบอกเราทุกเช้าบนจอเล็กๆ ที่ไม่มีใครอ่าน',
    ],
    coins: 4,
  },
  {
    time: '11:50',
    who: malee,
    type: 'poll',
    title: ['มื้อเที่ยงวันพฤหัสกินอะไรดี', 'Where shall we have lunch on Thursday?'],
    options: [
      ['ร้านส้มตำหัวมุม', 'The papaya salad on the corner'],
      ['ข้าวมันไก่เจ้าเดิม', 'Chicken rice, as always'],
      ['ราเมนร้านใหม่', 'The new ramen place'],
    ],
    turnout: [10, 6, 8],
  },
  {
    time: '15:05',
    who: nattapong,
    type: 'topic',
    title: ['Wanted: company for newcomers', 'ชวนมาเป็นเพื่อนคนใหม่'],
    description: [
      'Three people start next month. Whoever remembers their own first week is qualified.',
      'เดือนหน้ามีคนใหม่สามคน ใครยังจำสัปดาห์แรกของตัวเองได้ ถือว่าผ่านคุณสมบัติ',
    ],
  },
  {
    time: '16:40',
    who: farah,
    type: 'checklist',
    title: ['Away next week?', 'สัปดาห์หน้าลาพักร้อนใช่ไหม'],
    options: [
      ['Hand over what cannot wait', 'ฝากงานที่รอไม่ได้'],
      ['Say who helps instead of you', 'บอกว่าใครช่วยแทน'],
      ['Leave the laptop here', 'วางแล็ปท็อปไว้ที่นี่'],
    ],
    turnout: [9, 7, 3],
  },
  {
    time: '10:30',
    who: oliver,
    type: 'topic',
    title: ['When the kitchen was a storeroom', 'สมัยที่ห้องครัวยังเป็นห้องเก็บของ'],
    description: [
      'I collect pictures of our first office. Who still has some, and who dares to share them?',
      'กำลังรวบรวมรูปออฟฟิศแรกของเรา ใครยังมีเก็บไว้ และใครกล้าเอามาให้ดูบ้าง',
    ],
  },
  {
    time: '09:20',
    who: siriporn,
    type: 'topic',
    title: ['ไฟห้องประชุมชั้นสามซ่อมเสร็จแล้ว', 'The light in the meeting room no longer flickers'],
    description: ['ใครเคยคิดว่าตัวเองตาลาย สบายใจได้แล้วนะคะ', 'Whoever thought that it was their eyes can relax.'],
  },
  {
    time: '14:30',
    who: aiman,
    type: 'poll',
    title: ['Which hour stays free of meetings?', 'ชั่วโมงไหนห้ามมีประชุม'],
    options: [
      ['The first one', 'ชั่วโมงแรก'],
      ['The one before lunch', 'ชั่วโมงก่อนพักเที่ยง'],
      ['The last one', 'ชั่วโมงสุดท้าย'],
    ],
    turnout: [15, 6, 10],
  },
];

const first = (said: TranslatedText | undefined) => said?.[0];

/** Posts that simulated colleagues write after the first day, in this order. After the last one the first follows. */
export const upcomingPosts: readonly { time: string; who: string; post: SeedPost }[] = drafts.map(
  ({ time, who, title, description, options, ...post }) => ({
    time,
    who,
    post: { ...post, title: title[0], description: first(description), options: options?.map(([option]) => option) },
  }),
);

/** The posts' texts with their translations. */
export const upcomingPostTranslations: readonly TranslatedText[] = drafts.flatMap(
  ({ title, description, options = [] }) => [title, ...(description ? [description] : []), ...options],
);

/** Sessions that simulated colleagues offer in the same way. Guests are chosen later. */
export const upcomingSessions: readonly (Omit<DatedSession, 'ago' | 'session'> & {
  session: Omit<SessionPlan, 'guests'>;
})[] = [
  {
    time: '10:10',
    who: chloe,
    in: 3,
    begins: '13:00',
    session: {
      id: 'bugs',
      translated: ['เล่าปัญหาให้เป็ดฟัง', 'เอาปัญหาที่แก้ไม่ตกมาเล่าทีละขั้น ส่วนใหญ่จะเจอคำตอบก่อนเล่าจบ'],
      content: {
        class_name: 'Tell it to the duck',
        class_description: 'Explain your problem step by step. Most people find the answer before they have finished.',
        class_location: 'Video call',
        class_limit: 10,
        class_price: 3,
        minutes: 45,
      },
      topic: 'tech',
    },
  },
  {
    time: '14:20',
    who: siriporn,
    in: 2,
    begins: '10:30',
    session: {
      id: 'no',
      translated: [
        'How to say no and stay friends',
        'Three sentences that save you work and spare everyone’s feelings.',
      ],
      content: {
        class_name: 'ปฏิเสธอย่างไรให้ยังเป็นเพื่อนกัน',
        class_description: 'สามประโยคที่ช่วยให้งานไม่ล้นมือ และไม่มีใครเสียความรู้สึก',
        class_location: 'ห้องสวน ชั้น 2',
        class_limit: 12,
        class_price: 2,
        minutes: 45,
      },
      topic: 'feedback',
    },
  },
  {
    time: '09:40',
    who: aiman,
    in: 4,
    begins: '15:00',
    session: {
      id: 'colours',
      translated: ['สีที่เข้ากันโดยไม่ต้องลุ้น', 'สามกฎง่ายๆ กับสไลด์ที่น่าเกลียดที่สุดของคุณ'],
      content: {
        class_name: 'Colours that get along',
        class_description: 'Three simple rules, and the ugliest slide you own.',
        class_location: 'Studio, 4th floor',
        class_limit: 8,
        class_price: 4,
        minutes: 60,
      },
      topic: 'design',
    },
  },
  {
    time: '11:25',
    who: nattapong,
    in: 3,
    begins: '16:00',
    session: {
      id: 'charts',
      translated: ['กราฟเดียวที่เล่าเรื่องได้', 'เอาตัวเลขมาหนึ่งชุด เราจะตัดทุกอย่างที่ไม่ช่วยเล่าเรื่องออก'],
      content: {
        class_name: 'One chart, one story',
        class_description: 'Bring your figures. We take away whatever does not help to tell them.',
        class_location: 'Training room, 3rd floor',
        class_limit: 8,
        class_price: 5,
        minutes: 60,
      },
      topic: 'data',
    },
  },
  {
    time: '15:15',
    who: helena,
    in: 5,
    begins: '11:00',
    session: {
      id: 'stage',
      translated: ['ขึ้นเวทีโดยเข่าไม่สั่น', 'สามนาทีต่อคน หน้าคนที่อยู่ข้างคุณทุกคน'],
      content: {
        class_name: 'On stage without shaking knees',
        class_description: 'Three minutes each, before people who are on your side.',
        class_location: 'Roof terrace',
        class_limit: 10,
        class_price: 4,
        minutes: 60,
      },
      topic: 'speaking',
    },
  },
  {
    time: '10:50',
    who: malee,
    in: 2,
    begins: '09:15',
    session: {
      id: 'stretching',
      translated: ['Ten minutes for tired shoulders', 'Whoever has sat all week may come. You need no mat.'],
      content: {
        class_name: 'สิบนาทีเพื่อไหล่ที่ล้า',
        class_description: 'ใครนั่งมาทั้งสัปดาห์เชิญเลย ไม่ต้องเตรียมเสื่อ',
        class_location: 'ห้องสวน ชั้น 2',
        class_limit: 15,
        class_price: 0,
        minutes: 20,
      },
      topic: 'calm',
    },
  },
];

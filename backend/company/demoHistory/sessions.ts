import type { Session } from '#/shared/sessions/session';
import {
  aiman,
  arthit,
  chloe,
  daniel,
  emma,
  grace,
  helena,
  malee,
  nattapong,
  oliver,
  ploy,
  siriporn,
} from '../demoEmails';
import { houses } from '../roster';

/** A seeded session. */
export interface SessionPlan {
  id: string;
  content: Pick<
    Session,
    'class_name' | 'class_description' | 'class_location' | 'class_limit' | 'class_price' | 'minutes'
  >;
  /** Translated name and description. */
  translated: readonly [name: string, description: string];
  /** Key of its topic. */
  topic?: string;
  /** Guests, in the order of their sign-ups. */
  guests: readonly string[];
  /** Guests who got five coins from the company. */
  gifted?: readonly string[];
  /** The only team or house that can see the session. */
  for?: { team: string } | { house: string; name: string };
}

export interface DatedSession {
  /** Number of working days since its creation. */
  ago: number;
  time: string;
  who: string;
  /** Number of working days until it begins; negative if it is over. */
  in: number;
  /** "HH:mm" in the host's time zone. */
  begins: string;
  session: SessionPlan;
}

/** Seeded sessions. */
export const sessions: readonly DatedSession[] = [
  {
    ago: 14,
    time: '10:20',
    who: grace,
    in: -8,
    begins: '15:00',
    session: {
      id: 'feedback',
      translated: ['ฟีดแบ็กที่คนฟังเข้าใจ', 'สามประโยคที่บอกว่าเห็นอะไร เกิดผลอย่างไร และครั้งหน้าทำอะไรได้อีก'],
      content: {
        class_name: 'Feedback that lands',
        class_description: 'Three sentences that say what you saw, what it did, and what would help next time.',
        class_location: 'Garden room, 2nd floor',
        class_limit: 10,
        class_price: 4,
        minutes: 60,
      },
      topic: 'feedback',
      guests: [emma, daniel, arthit, malee, chloe],
    },
  },
  {
    ago: 12,
    time: '09:50',
    who: daniel,
    // Guests can give feedback for seven days.
    in: -4,
    begins: '16:30',
    session: {
      id: 'sketching',
      translated: ['สเก็ตช์ภาพสำหรับคนวาดไม่เป็น', 'กล่อง ลูกศร และคนก้าง แค่นี้ก็อธิบายไอเดียให้คนเข้าใจได้'],
      content: {
        class_name: 'Sketching for people who cannot draw',
        class_description: 'Boxes, arrows and stick figures: all you need to make an idea understood.',
        class_location: 'Studio, 4th floor',
        class_limit: 8,
        class_price: 5,
        minutes: 60,
      },
      topic: 'design',
      guests: [emma, ploy, aiman, malee, oliver, siriporn],
      gifted: [emma],
    },
  },
  {
    ago: 10,
    time: '14:10',
    who: emma,
    in: -3,
    begins: '11:00',
    session: {
      id: 'shortcuts',
      translated: ['คีย์ลัดที่ช่วยประหยัดเวลาหนึ่งชั่วโมง', 'สิบปุ่มลัดสำหรับทุกคนที่ยังเอื้อมไปจับเมาส์'],
      content: {
        class_name: 'Shortcuts that save an hour',
        class_description: 'Ten key combinations for everybody who still reaches for the mouse.',
        class_location: 'Video call',
        class_limit: 12,
        class_price: 3,
        minutes: 30,
      },
      topic: 'tech',
      guests: [ploy, oliver, malee, nattapong],
    },
  },
  {
    ago: 6,
    time: '11:40',
    who: nattapong,
    in: 1,
    begins: '14:00',
    session: {
      id: 'spreadsheets',
      translated: ['สเปรดชีตไม่น่ากลัวอย่างที่คิด', 'เอาตารางที่ทำให้คุณกลัวมา แล้วเรามาหาคำตอบหนึ่งข้อด้วยกัน'],
      content: {
        class_name: 'Spreadsheets without fear',
        class_description: 'Bring a table that scares you. We make it answer one question together.',
        class_location: 'Training room, 3rd floor',
        class_limit: 4,
        class_price: 6,
        minutes: 90,
      },
      topic: 'data',
      guests: [siriporn, malee, oliver, aiman],
    },
  },
  {
    ago: 4,
    time: '08:45',
    who: malee,
    in: 2,
    begins: '09:30',
    session: {
      id: 'breathing',
      translated: [
        'Breathe slowly before work',
        'Ten minutes of breathing for a calm mind. You need no experience, just be on time.',
      ],
      content: {
        class_name: 'หายใจให้ช้าลงก่อนเริ่มงาน',
        class_description: 'ฝึกหายใจสิบนาทีให้ใจสงบ ไม่ต้องมีพื้นฐาน แค่มาให้ตรงเวลา',
        class_location: 'ห้องสวน ชั้น 2',
        class_limit: 15,
        class_price: 0,
        minutes: 20,
      },
      topic: 'calm',
      guests: [arthit, siriporn, nattapong],
    },
  },
  {
    ago: 3,
    time: '13:30',
    who: daniel,
    in: 2,
    begins: '16:00',
    session: {
      id: 'screens',
      translated: ['คนละหนึ่งหน้าจอ', 'ทุกคนเอาหน้าจอที่ยังไม่ดีมาหนึ่งหน้า แล้วกลับไปพร้อมหน้าที่ดีกว่าเดิม'],
      content: {
        class_name: 'One screen each',
        class_description: 'Everybody brings one screen that is not good yet. We leave with a better one.',
        class_location: 'Studio, 4th floor',
        class_limit: 6,
        class_price: 2,
        minutes: 45,
      },
      topic: 'design',
      guests: [aiman],
      for: { team: 'team-design' },
    },
  },
  {
    ago: 2,
    time: '15:30',
    who: aiman,
    in: 4,
    begins: '16:00',
    session: {
      id: 'animations',
      translated: ['แอนิเมชันในสิบนาที', 'เอาภาพวาดมา แล้วรับหนังสั้นของมันกลับบ้าน'],
      content: {
        class_name: 'Animations in ten minutes',
        class_description: 'Bring a drawing and take home a film of it.',
        class_location: 'Studio, 4th floor',
        class_limit: 12,
        class_price: 5,
        minutes: 60,
      },
      topic: 'design',
      guests: [emma, chloe, oliver],
    },
  },
  {
    ago: 2,
    time: '11:05',
    who: oliver,
    in: 3,
    begins: '10:00',
    session: {
      id: 'photos',
      translated: ['ถ่ายภาพสวยด้วยมือถือเครื่องไหนก็ได้', 'แสง ก้าวเข้าไปอีกก้าว และความใจเย็น เดินเล่นรอบตึกไม่ว่าคุณอยู่ที่ไหน'],
      content: {
        class_name: 'Good photos with any phone',
        class_description: 'Light, one step closer, and patience. A walk around the block, wherever you are.',
        class_location: 'Outside, and on a video call',
        class_limit: 20,
        class_price: 3,
        minutes: 60,
      },
      topic: 'photography',
      guests: [emma, chloe, arthit, siriporn],
    },
  },
  {
    ago: 1,
    time: '10:15',
    who: emma,
    in: 5,
    begins: '15:30',
    session: {
      id: 'meetings',
      translated: ['ประชุมที่เลิกก่อนเวลา', 'หนึ่งคำถาม สามคน สิบห้านาที เราได้ช่วงบ่ายคืนมาอย่างไร'],
      content: {
        class_name: 'Meetings that end early',
        class_description: 'One question, three people, fifteen minutes: how we got our afternoons back.',
        class_location: 'Garden room, 2nd floor',
        class_limit: 10,
        class_price: 4,
        minutes: 45,
      },
      topic: 'strategy',
      guests: [oliver, malee, chloe],
    },
  },
  {
    ago: 1,
    time: '16:20',
    who: helena,
    in: 6,
    begins: '12:15',
    session: {
      id: 'lions',
      translated: ['มื้อเที่ยงกับบ้านสิงโต', 'บ้านของเราชนะเดือนที่แล้วได้อย่างไร และอยากลองอะไรต่อไป'],
      content: {
        class_name: 'Lunch with the lions',
        class_description: 'How our house won last month, and what it wants to try next.',
        class_location: 'Roof terrace',
        class_limit: 30,
        class_price: 1,
        minutes: 45,
      },
      guests: [malee, oliver, nattapong],
      for: { house: houses.leonos, name: 'House of Leonos' },
    },
  },
];

import {
  aiman,
  arthit,
  daniel,
  emma,
  farah,
  grace,
  hafiz,
  helena,
  james,
  kanya,
  malee,
  nattapong,
  oliver,
  ploy,
  siriporn,
  tom,
} from '../demoEmails';
import { houses } from '../roster';

/** A seeded post with its votes and files. */
export interface SeedPost {
  type: 'topic' | 'poll' | 'checklist';
  title: string;
  description?: string;
  options?: readonly string[];
  /** Number of colleagues who have voted for each option, or ticked it. */
  turnout?: readonly number[];
  /** Votes of the demo personas, by e-mail address. */
  votes?: Readonly<Record<string, number>>;
  shared?: { house: string } | { team: string };
  /** File names in `images/townhall`. The pages of `document` are such files too. */
  pictures?: readonly string[];
  document?: { name: string; pages: readonly string[] };
  video?: true;
  coins?: number;
  pined?: true;
  removed?: true;
  comment_disable?: boolean;
  reminder?: true;
  respondents?: boolean;
}

/** Seeded posts. `ago` is the number of working days, `time` is in the author's time zone. */
export const posts: readonly { ago: number; time: string; who: string; post: SeedPost }[] = [
  {
    ago: 1,
    time: '16:30',
    who: tom,
    post: {
      type: 'poll',
      title: 'The window in the meeting room: open or closed?',
      description: 'One answer holds for a month. Jumpers are allowed.',
      options: ['Open', 'Closed', 'Open until somebody sneezes'],
    },
  },
  {
    ago: 1,
    time: '09:20',
    who: grace,
    post: {
      type: 'poll',
      title: 'What shall the canteen cook on Friday?',
      description: 'The cook asks, we decide. The loser comes back next week.',
      options: ['Green curry', 'Spaghetti', 'Tacos'],
      turnout: [1, 3, 1],
      pictures: ['menu'],
    },
  },
  {
    ago: 1,
    time: '14:10',
    who: malee,
    post: {
      type: 'topic',
      title: 'ใครลืมร่มไว้ที่ล็อบบี้คะ',
      description: 'ร่มสีชมพูหนึ่งคัน รอเจ้าของอยู่ที่เคาน์เตอร์ตั้งแต่เมื่อวาน ดูเหงามาก',
      pictures: ['umbrella'],
    },
  },
  {
    ago: 2,
    time: '10:40',
    who: helena,
    post: {
      type: 'topic',
      title: 'What should we stop doing?',
      description: 'Every good year begins with some room in the calendar. Which habit of ours has outlived its use?',
      coins: 3,
    },
  },
  {
    ago: 3,
    time: '14:25',
    who: oliver,
    post: {
      type: 'topic',
      title: 'Photos for the new team page',
      description: 'Which pictures of the last months show us as we are?',
      shared: { team: 'team-marketing' },
    },
  },
  {
    ago: 4,
    time: '11:05',
    who: aiman,
    post: {
      type: 'poll',
      title: 'Our new colleague needs a name',
      description: 'It stands by the lift, drinks on Mondays and has never missed a day.',
      options: ['Fern Ando', 'Robert Plant', 'Morning Gloria', 'Sir Leaf-a-lot'],
      turnout: [5, 11, 4, 8],
      votes: { [daniel]: 1, [emma]: 3 },
      pictures: ['plant'],
      coins: 2,
    },
  },
  {
    ago: 5,
    time: '15:00',
    who: farah,
    post: {
      type: 'topic',
      title: 'Cake in the kitchen!',
      description: 'No reason. Come quickly, Engineering sits closer.',
      pictures: ['cake'],
      coins: 4,
    },
  },
  {
    ago: 6,
    time: '10:15',
    who: nattapong,
    post: {
      type: 'topic',
      title: 'Leonos, we run on Thursday',
      description:
        'Five kilometres round the park at half past six. Slow ones set the pace, so that nobody runs alone.',
      shared: { house: houses.leonos },
    },
  },
  {
    ago: 7,
    time: '11:15',
    who: grace,
    post: {
      type: 'checklist',
      title: 'Before the fire drill',
      options: ['Find your nearest exit', 'Save the number of your floor warden', 'Keep the corridor free'],
      turnout: [14, 6, 11],
      comment_disable: true,
      respondents: true,
    },
  },
  {
    ago: 8,
    time: '12:20',
    who: emma,
    post: {
      type: 'topic',
      title: 'Take a book, bring a book',
      description: 'The shelf by the stairs is ready. Which book of yours should somebody else read next?',
      pictures: ['books'],
      coins: 2,
    },
  },
  {
    ago: 9,
    time: '17:10',
    who: arthit,
    post: {
      type: 'topic',
      title: 'Football on Thursday, all levels welcome',
      description: 'มาเตะบอลกันวันพฤหัส ไม่ต้องเก่ง ขอแค่หัวเราะได้',
      pictures: ['football'],
    },
  },
  {
    ago: 11,
    time: '10:00',
    who: grace,
    post: {
      type: 'topic',
      title: 'You are invited: the summer party',
      description: 'On the roof, with families. The programme is below, and so is what we apologise for in advance.',
      pictures: ['party'],
      document: { name: 'Programme.pdf', pages: ['programme'] },
      pined: true,
      coins: 5,
    },
  },
  {
    ago: 13,
    time: '09:45',
    who: oliver,
    post: {
      type: 'topic',
      title: 'Ready for the summer run?',
      description: 'Six seconds that explain it all. Sound on.',
      video: true,
      coins: 1,
    },
  },
  {
    ago: 15,
    time: '09:30',
    who: siriporn,
    post: {
      type: 'checklist',
      title: 'ก่อนหยุดยาว เช็กให้ครบ',
      options: ['ปิดจอและปลั๊กไฟ', 'เก็บของในตู้เย็น', 'ตั้งข้อความตอบกลับอัตโนมัติ', 'ฝากงานกับเพื่อนร่วมทีม'],
      turnout: [9, 12, 7, 5],
      comment_disable: false,
      reminder: true,
      respondents: false,
    },
  },
  {
    ago: 18,
    time: '16:00',
    who: kanya,
    post: {
      type: 'topic',
      title: 'The fridge will be emptied on Friday',
      description: 'Whatever has no name on it by then has a new owner. Whatever moves by itself has won.',
      pictures: ['fridge'],
    },
  },
  {
    ago: 22,
    time: '10:30',
    who: tom,
    post: {
      type: 'topic',
      title: 'The quiet room is open',
      description: 'No calls, no laptops, one armchair. Twenty minutes are enough.',
      pictures: ['quiet'],
      comment_disable: true,
    },
  },
  {
    ago: 27,
    time: '13:15',
    who: daniel,
    post: {
      type: 'topic',
      title: 'How early do we show unfinished work?',
      description: 'I would like to see the first sketch, not the third. What would make that easier for you?',
      shared: { team: 'team-design' },
    },
  },
  {
    ago: 33,
    time: '09:20',
    who: grace,
    post: {
      type: 'poll',
      title: 'Where shall the summer party be?',
      description: 'Families are welcome, shoes are optional.',
      options: ['On the roof terrace', 'On a boat', 'In the park'],
      turnout: [21, 9, 6],
      votes: { [daniel]: 1, [ploy]: 1, [emma]: 0 },
    },
  },
  {
    ago: 38,
    time: '11:40',
    who: james,
    post: {
      type: 'topic',
      title: 'Friday is dog day',
      description: 'Two at a time, and only those who like people. The same goes for their owners.',
      pictures: ['dogs'],
      coins: 6,
    },
  },
  {
    ago: 44,
    time: '18:05',
    who: hafiz,
    post: { type: 'topic', title: 'Old phone for sale', description: 'Hardly dropped.', removed: true },
  },
  {
    ago: 50,
    time: '15:20',
    who: malee,
    post: {
      type: 'topic',
      title: 'ลอยกระทงริมแม่น้ำด้วยกันไหม',
      description: 'ปีหน้าเราไปลอยกระทงด้วยกัน ใครอยากพับใบตองเป็น มาเรียนที่โต๊ะฉันได้ก่อน',
      pictures: ['krathong'],
      coins: 3,
    },
  },
  {
    ago: 58,
    time: '10:10',
    who: nattapong,
    post: {
      type: 'checklist',
      title: 'Your first week with us',
      options: ['Say hello on every floor', 'Join a house', 'Have lunch with somebody new', 'Ask one odd question'],
      turnout: [6, 7, 4, 3],
      respondents: true,
    },
  },
  {
    ago: 70,
    time: '09:00',
    who: helena,
    post: {
      type: 'topic',
      title: 'What I have learned from your answers',
      description:
        'Thank you for three months of honest mornings. You want fewer meetings, clearer goals and better coffee. The coffee has come already.',
      coins: 4,
    },
  },
];

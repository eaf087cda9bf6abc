import { aiman, daniel, emma, grace, helena, malee, nattapong, ploy } from '../demoEmails';
import type { Thanked } from './events';

type Moment = Omit<Thanked, 'kind' | 'at' | 'giver' | 'receiver' | 'currency'> & {
  /** Number of working days ago; 0 is today. */
  ago: number;
  /** "HH:mm" in the giver's time zone. */
  time: string;
  giver: string;
  receiver: string;
  currency?: 'gem';
};

/** Recent thanks between the demo personas. */
export const personaThanks: Moment[] = [
  {
    ago: 0,
    time: '08:42',
    giver: ploy,
    receiver: emma,
    point: 3,
    powerUp: true,
    value: 'value2',
    reason: 'ช่วยดูไฟล์งานให้ก่อนส่งลูกค้า ทั้งที่งานตัวเองก็ล้นมือ',
  },
  {
    ago: 0,
    time: '08:15',
    giver: helena,
    receiver: ploy,
    point: 20,
    medals: ['Creativity', 'Kindness'],
    waiting: true,
    value: 'value4',
    reason: 'the picture guide that our customers pass on to their friends',
  },
  {
    ago: 1,
    time: '16:20',
    giver: emma,
    receiver: ploy,
    point: 2,
    value: 'value4',
    reason: 'the icons that made three customers write to us just to say how clear they are',
  },
  {
    ago: 1,
    time: '10:15',
    giver: daniel,
    receiver: aiman,
    currency: 'gem',
    point: 1,
    reason: 'bringing the time for a design review down from three days to one',
  },
  {
    ago: 2,
    time: '14:05',
    giver: grace,
    receiver: emma,
    point: 1,
    value: 'value3',
    reason: 'showing my team how your shared list works',
  },
  {
    ago: 2,
    time: '09:40',
    giver: emma,
    receiver: aiman,
    point: 3,
    value: 'value3',
    reason:
      'spending three evenings with the screen reader that one of our customers uses, because nobody else could tell me why she never got past the second page',
  },
  {
    ago: 3,
    time: '11:30',
    giver: emma,
    receiver: nattapong,
    point: 5,
    powerUp: true,
    value: 'value3',
    reason:
      'finding out why photos turn sideways on old phones, and explaining it so well that I could mend the next one myself',
  },
  {
    ago: 4,
    time: '15:45',
    giver: aiman,
    receiver: emma,
    point: 2,
    value: 'value2',
    reason: 'memberi maklum balas yang jujur tentang animasi pertama saya',
  },
  {
    ago: 5,
    time: '09:50',
    giver: daniel,
    receiver: emma,
    currency: 'gem',
    point: 1,
    reason: 'asking who owns the gap between two teams, and then closing it',
  },
  {
    ago: 7,
    time: '13:10',
    giver: helena,
    receiver: daniel,
    point: 10,
    medals: ['Kindness'],
    value: 'value2',
    reason: 'giving every newcomer of the last year a first day to remember',
  },
  {
    ago: 9,
    time: '17:05',
    giver: malee,
    receiver: ploy,
    point: 3,
    powerUp: true,
    value: 'value4',
    reason: 'ทำภาพขั้นตอนการคืนสินค้าให้ทีมดูแลลูกค้า สายที่โทรมาถามลดลงครึ่งหนึ่ง',
  },
];

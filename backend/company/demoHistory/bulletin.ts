import { aiman, chloe, emma, nattapong, ploy } from '../demoEmails';
import type { Fields } from '../feature';

interface Dated {
  /** Number of working days ago; 0 is today. */
  ago: number;
  /** "HH:mm" in the person's time zone. */
  time: string;
  /** E-mail address of the user whom the card is about. */
  who: string;
}

/** Feed cards about prizes, gifts and rewards. */
export const bulletin: (Dated & { cardFields: Fields & { type: string } })[] = [
  {
    ago: 1,
    time: '12:05',
    who: ploy,
    cardFields: {
      type: 'gift',
      gift_note: true,
      reward_name: 'บัตรกาแฟสองแก้ว',
      reward_name_en: 'Coffee for two',
      reason: 'a brilliant first town hall on stage',
      from: emma,
      status: 'N',
    },
  },
  {
    ago: 2,
    time: '17:20',
    who: aiman,
    cardFields: {
      type: 'coin',
      category: 'food',
      reward_name: 'บุฟเฟต์มื้อกลางวัน',
      reward_name_en: 'Lunch buffet',
      point: 60,
    },
  },
  {
    ago: 4,
    time: '18:10',
    who: chloe,
    cardFields: {
      type: 'coin',
      category: 'donation',
      newtype: 'Donation',
      reward_name: 'ปลูกต้นไม้หนึ่งต้น',
      reward_name_en: 'Plant a tree',
      point: 25,
    },
  },
];

/** Awards for several users together. */
export const teamAwards: (Dated & { others: string[]; cardFields: Fields })[] = [
  {
    ago: 3,
    time: '16:30',
    who: emma,
    others: [ploy, aiman],
    cardFields: {
      point: 3,
      type2: 'coin',
      value: 'value2',
      reason: 'the new welcome page that everybody had a hand in',
    },
  },
  {
    ago: 8,
    time: '16:00',
    who: nattapong,
    others: [chloe],
    cardFields: {
      point: 10,
      type2: 'medal',
      medal: 'Intelligence',
      value: 'value1',
      reason: 'a release night without one alarm',
    },
  },
];

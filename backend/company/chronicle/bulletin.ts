import { aiman, chloe, daniel, emma, grace, helena, nattapong, oliver, ploy } from '../cast';
import type { Fields } from '../feature';

interface Dated {
  /** Working days ago; 0 is today. */
  ago: number;
  /** On the person's clock. */
  time: string;
  /** Whom it is about, or who wrote it. */
  who: string;
}

/** What else the company has read about: prizes, gifts and rewards. `told` are the fields of its card on the feed. */
export const bulletin: (Dated & { told: Fields & { type: string } })[] = [
  {
    ago: 1,
    time: '12:05',
    who: ploy,
    told: {
      type: 'gift',
      gift_note: true,
      reward_name: 'บัตรกาแฟสองแก้ว',
      reward_name_en: 'Coffee for two',
      reason: 'your very first town hall on stage',
      from: emma,
      status: 'N',
    },
  },
  {
    ago: 2,
    time: '17:20',
    who: aiman,
    told: { type: 'coin', category: 'food', reward_name: 'บุฟเฟต์มื้อกลางวัน', reward_name_en: 'Lunch buffet', point: 60 },
  },
  {
    ago: 4,
    time: '18:10',
    who: chloe,
    told: {
      type: 'coin',
      category: 'donation',
      newtype: 'Donation',
      reward_name: 'ปลูกต้นไม้หนึ่งต้น',
      reward_name_en: 'Plant a tree',
      point: 25,
    },
  },
  {
    ago: 6,
    time: '08:30',
    who: nattapong,
    told: { type: 'running', point: 1, distance: 142_300, reason: 'the longest way of all runners' },
  },
  {
    ago: 6,
    time: '08:30',
    who: emma,
    told: { type: 'running', point: 2, distance: 128_900, reason: 'a run on every single morning' },
  },
];

/** Awards that several people got at once. */
export const teamAwards: (Dated & { others: string[]; told: Fields })[] = [
  {
    ago: 3,
    time: '16:30',
    who: emma,
    others: [ploy, aiman],
    told: { point: 3, type2: 'coin', value: 'value2', reason: 'the new welcome page that everybody had a hand in' },
  },
  {
    ago: 8,
    time: '16:00',
    who: nattapong,
    others: [chloe],
    told: {
      point: 10,
      type2: 'medal',
      medal: 'Intelligence',
      value: 'value1',
      reason: 'a release night without one alarm',
    },
  },
];

/** Town-hall posts. */
export const posts: (Dated & { post: Fields & { type: string; title: string } })[] = [
  {
    ago: 1,
    time: '09:20',
    who: grace,
    post: {
      type: 'poll',
      title: 'Where shall we celebrate the new year?',
      description: 'The party is on the last Friday of the month, families are welcome.',
      options: ['On the roof terrace', 'On a boat', 'In the park'],
      votes: { [daniel]: 1, [ploy]: 1, [aiman]: 2, [oliver]: 0 },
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
];

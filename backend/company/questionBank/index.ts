import { ambassadorship } from './ambassadorship';
import { colleagues } from './colleagues';
import { companyAlignment } from './companyAlignment';
import { feedback } from './feedback';
import { fixedQuestions } from './fixed';
import { happiness } from './happiness';
import { introspection } from './introspection';
import { managers } from './managers';
import { personalGrowth } from './personalGrowth';
import type { Category, Question } from './question';
import { recognition } from './recognition';
import { satisfaction } from './satisfaction';
import { wellness } from './wellness';

export const categories: Category[] = [
  happiness,
  wellness,
  recognition,
  feedback,
  ambassadorship,
  companyAlignment,
  introspection,
  personalGrowth,
  colleagues,
  managers,
  satisfaction,
];

export interface BankEntry {
  id: string;
  category: Category;
  question: Question;
  daily: boolean;
}

export function categoryNamed(name: string): Category {
  const found = categories.find((category) => category.name === name);
  if (!found) throw new Error(`No category ${name}`);
  return found;
}

function entriesOf(category: Category): BankEntry[] {
  const id = (name: string) => `${category.name.toLowerCase().replaceAll(' ', '-')}-${name}`;
  const followUpId = (name: string) => id(`after-${name}`);
  /** Converts the names of follow-ups to ids. */
  const linked = (question: Question): Question => ({
    ...question,
    ...(question.low && { low: followUpId(question.low) }),
    ...(question.high && { high: followUpId(question.high) }),
  });
  return [
    ...Object.entries(category.daily).map(([name, it]) => ({
      id: id(name),
      category,
      question: linked(it),
      daily: true,
    })),
    ...Object.entries(category.followUps).map(([name, it]) => ({
      id: followUpId(name),
      category: it.category ? categoryNamed(it.category) : category,
      question: it,
      daily: false,
    })),
  ];
}

export const bank = new Map<string, BankEntry>(
  [
    ...categories.flatMap(entriesOf),
    ...Object.entries(fixedQuestions).map(([id, { category, question }]) => ({
      id,
      category: categoryNamed(category),
      question,
      daily: false,
    })),
  ].map((entry) => [entry.id, entry]),
);

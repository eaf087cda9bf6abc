import type { ComponentType } from 'react';
import type { QuestionItem } from '#/app/store';

/** Every page of the check-in. Each question gets a page of its own, also two of a kind in a row. */
export interface QuestionPageProps {
  item: QuestionItem;
  /** Asked at every press that would answer: true once, for the first press while the phone is online. */
  takeAnswer(): boolean;
}

export type QuestionPage = ComponentType<QuestionPageProps>;

/** Drawn by the frame of the pages; they live in `#/questions/widgets`, each in a file of its name. */
export interface CategoryBubblesProps {
  category: string;
  /** 0 until the page has its answer, then 1. */
  press_submit: number;
}

export interface QuestionCharacterProps {
  item: QuestionItem;
  /** The answer pleased the character: it plays its reaction. */
  pleased: boolean;
}

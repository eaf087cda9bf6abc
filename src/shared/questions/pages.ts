/** Page numbers of the question types, as stored in a question's `pages`. */
export const questionPages = {
  choices: 0,
  twoChoices: 1,
  text: 2,
  coins: 3,
  gems: 4,
  scale: 5,
  gemAward: 6,
  coinAward: 7,
  note: 19,
  peers: 20,
} as const;

export type QuestionPageNumber = (typeof questionPages)[keyof typeof questionPages];

/** Whether this version of the app can show the page. */
export const isQuestionPage = (page: number): page is QuestionPageNumber =>
  Object.values<number>(questionPages).includes(page);

export const isChoicePage = (page: number): boolean =>
  page === questionPages.choices || page === questionPages.twoChoices;

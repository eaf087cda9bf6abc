/** The app's page for each kind of question, as questions name it in the cloud. */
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

export const isChoicePage = (page: number): boolean =>
  page === questionPages.choices || page === questionPages.twoChoices;

/** Tells the browser, which reads the page aloud in that voice. */
export const setPageLanguage = (language: string): void => {
  document.documentElement.lang = language || 'en';
};

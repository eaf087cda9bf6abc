/** Sets the page's language, which selects the screen reader's voice. */
export const setPageLanguage = (language: string): void => {
  document.documentElement.lang = language || 'en';
};

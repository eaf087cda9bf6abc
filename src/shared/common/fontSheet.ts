import { services } from '#/app/settings';

/** URL of a style sheet with the app's fonts, for HTML texts: `<HtmlText fontSheet={fontSheet(language)}>`. */
export const fontSheet = (language: string): string | undefined =>
  services.fonts ? `${services.fonts}/css?family=${language === 'th' ? 'Kanit' : 'Lato'}&display=swap` : undefined;

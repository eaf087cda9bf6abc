import { services } from '#/app/settings';

/** Brings the app's fonts to texts with markup: `<HtmlText fontSheet={fontSheet(language)}>`. */
export const fontSheet = (language: string): string | undefined =>
  services.fonts ? `${services.fonts}/css?family=${language === 'th' ? 'Kanit' : 'Lato'}&display=swap` : undefined;

import type { CompanyHouse, HouseTexts } from '#/shared/houses/records';

const own = ['about_en', 'about_th', 'work_en', 'work_th'] as const;

/** A company's own texts take the place of the common ones, as far as it has written some. */
export function withOwnTexts<T extends HouseTexts>(texts: T, house: CompanyHouse | null | undefined): T {
  if (!house?.custom_status) return texts;
  return { ...texts, ...Object.fromEntries(own.flatMap((name) => (house[name] ? [[name, house[name]]] : []))) };
}

/** What a house says about itself, or about working with its members, in a language. */
export function textIn(texts: HouseTexts, topic: 'about' | 'work', language: string): string {
  const text = language === 'th' ? texts[`${topic}_th`] : texts[topic]?.[language] || texts[`${topic}_en`];
  return text ?? '';
}

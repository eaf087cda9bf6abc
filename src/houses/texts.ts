import type { CompanyHouse, HouseTexts } from '#/shared/houses/records';

const own = ['about_en', 'about_th', 'work_en', 'work_th'] as const;

/** Replaces the default texts of a house with those that the company has written. */
export function withOwnTexts<T extends HouseTexts>(texts: T, house: CompanyHouse | null | undefined): T {
  if (!house?.custom_status) return texts;
  return { ...texts, ...Object.fromEntries(own.flatMap((name) => (house[name] ? [[name, house[name]]] : []))) };
}

/** Returns a house's text about itself, or about working with its members, in a language. */
export function textIn(texts: HouseTexts, topic: 'about' | 'work', language: string): string {
  const text = language === 'th' ? texts[`${topic}_th`] : texts[topic]?.[language] || texts[`${topic}_en`];
  return text ?? '';
}

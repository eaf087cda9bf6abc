import { readCompany } from '#/shared/company';
import { textOr } from '#/shared/records/textOr';
import { palette } from '#/shared/style/palette';

/** The greeting on a company's daily splash. */
export interface Greeting {
  sentence: string;
  color: string;
  logo?: string;
}

export const noGreeting: Greeting = { sentence: '', color: palette.deep };

/** Reads the company's greeting in the user's language, or else in English. */
export async function readGreeting(language: string): Promise<Greeting> {
  const { today, color, splash_logo } = (await readCompany()).splash_screen ?? {};
  const sentence = textOr('', today?.[language], today?.en);
  if (!sentence) return noGreeting;
  return { sentence, color: textOr(palette.deep, color), logo: textOr(undefined, splash_logo) };
}

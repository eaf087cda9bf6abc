import { readValue } from '#/shared/records/database';
import { palette } from '#/shared/style/palette';

/** How a company greets its people once a day. */
export interface Greeting {
  sentence: string;
  color: string;
  logo?: string;
}

interface GreetingRecord {
  today?: Record<string, string>;
  color?: string;
  splash_logo?: string;
}

export const noGreeting: Greeting = { sentence: '', color: palette.deep };

/** The company's greeting in the user's language, else in English. */
export async function readGreeting(company: string, language: string): Promise<Greeting> {
  const record = await readValue<GreetingRecord>(`company/${company}/splash_screen`);
  const sentence = record?.today?.[language] || record?.today?.en;
  if (!record || !sentence) return noGreeting;
  return { sentence, color: record.color || palette.deep, logo: record.splash_logo || undefined };
}

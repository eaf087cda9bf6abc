import type { MissionTexts } from './records';

/** What a mission says in somebody's language. */
export const missionText = (mission: MissionTexts, text: 'title' | 'description', language: string): string =>
  mission[`${text}s`]?.[language] || mission[`${text}_${language === 'th' ? 'th' : 'en'}`] || '';

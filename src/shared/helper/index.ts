/**
 * The shared functions under the names by which the features know them.
 *
 * While somebody writes:
 * - `OpenAI({ feedback, toneCheck, targetScore: 100, emojiTone, messageTone, calculate? })`: the effort score, at once
 *   and without a request. `cal` in its result says that now is the time for `OpenAITone`.
 * - `OpenAITone({ question, feedback, power_skill, emojiTone, messageTone, rating, explanation }, effort?, language?)`:
 *   tone, stars and, with a language's English name, their explanation. Never fails; what shows stays.
 *
 * About an answer, for `(question, answer, power skill)`:
 * - `OpenAICoach(…, first name, language code)`: advice as text, or nothing.
 * - `OpenAIHighlightText(…)`: `{ highlight: string[] }`, or the empty text.
 *
 * With a prompt of the caller's own. None of them fails, but for the two that grade an example:
 * - `OpenAIAssist(prompt, manager, firstMessage)`: text; the parsed record for a manager's first reply.
 * - `OpenAIReplyInsights`, `OpenAIValueAlignmentScore`, `OpenAIPersonalFeedbackSummary`: the parsed answer, or false.
 * - `OpenAIGemGoals`, `OpenAIGemCulture`: the parsed answer, or false; they fail when the service does.
 * - `OpenAIGemHighLights`, `OpenAIGemAssisted(prompt, 'goals' | 'culture')`: text, or nothing.
 */

export { AppleHelthReader, AppleHelthReaderToday, GoogleFitReader, GoogleFitReaderToday } from '#/shared/health';
export { Language, ShowName } from '#/shared/language';
export { ActBooster } from '#/shared/running/boosters';
export {
  OpenAIAssist,
  OpenAIGemAssisted,
  OpenAIGemCulture,
  OpenAIGemGoals,
  OpenAIGemHighLights,
  OpenAIPersonalFeedbackSummary,
  OpenAIReplyInsights,
  OpenAIValueAlignmentScore,
} from '#/shared/writing/assistants';
export { OpenAICoach, OpenAIHighlightText } from '#/shared/writing/coach';
export { OpenAI } from '#/shared/writing/effort';
export { OpenAITone } from '#/shared/writing/tone';
export { Translate } from '#/shared/writing/translate';
export { OpenAIPowerSkill } from './skillRating';
export { CalStun } from './stun';
export { ToneAnalyseCalculate } from './textAnalysis';

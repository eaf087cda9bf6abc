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
export { ActBooster } from './boosters';
export { CalStun } from './stun';
export { analyseTone as ToneAnalyseCalculate } from '#/shared/writing/textAnalysis';
export { effortScore as OpenAI } from '#/shared/writing/effort';
export {
  assistReply as OpenAIAssist,
  replyInsights as OpenAIReplyInsights,
  valueAlignment as OpenAIValueAlignmentScore,
  feedbackSummary as OpenAIPersonalFeedbackSummary,
  reviewHighlights as OpenAIGemHighLights,
  improveReview as OpenAIGemAssisted,
  gradeGoalsExample as OpenAIGemGoals,
  gradeCultureExample as OpenAIGemCulture,
} from '#/shared/writing/aids';
export { coachAnswer as OpenAICoach, highlightAnswer as OpenAIHighlightText } from '#/shared/writing/coach';
export { rateTone as OpenAITone } from '#/shared/writing/tone';
export { ratePowerSkill as OpenAIPowerSkill } from '#/shared/writing/skillRating';
// Each reads whichever health store the device has, so a screen need not ask where it runs.
export {
  readDaysFrom as AppleHelthReader,
  readToday as AppleHelthReaderToday,
  readTrackDays as GoogleFitReader,
  readToday as GoogleFitReaderToday,
} from '#/shared/health';
export { Language, ShowName } from '#/shared/language';
export { translate as Translate } from '#/shared/writing/translate';

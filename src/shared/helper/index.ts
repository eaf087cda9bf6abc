/** Index of shared utilities. The comment at each definition explains how to use it. */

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

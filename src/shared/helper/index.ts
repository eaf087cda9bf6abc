/**
 * The shared functions under the names by which the features know them.
 *
 * While somebody writes:
 * - `OpenAI({ feedback, toneCheck, targetScore: 100, emojiTone, messageTone, calculate? })`: the effort score, at once
 *   and without a request. `cal` in its result says that now is the time for `OpenAITone`.
 * - `OpenAITone({ question, feedback, power_skill, emojiTone, messageTone, rating, explanation }, effort?, language?)`:
 *   tone, stars and, with a language's English name, their explanation. Never fails; what shows stays.
 */
export { Language, ShowName } from '#/shared/language';
export { effortScore as OpenAI } from '#/shared/writing/effort';
export { rateTone as OpenAITone } from '#/shared/writing/tone';

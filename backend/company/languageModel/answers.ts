import { advise } from './advice';
import { firstReply, nextReply, replyScore } from './replies';
import { alignment, gradeExample, improveExample, recentHighlights } from './reviews';
import { summarise } from './summaries';
import { analyseText, highlight } from './textAnalysis';
import { isHarsh } from './tones';

interface Form {
  /** Matches the prompts that request this form. */
  asks: RegExp;
  answer(prompt: string): unknown;
}

const find = (pattern: RegExp, prompt: string): string => pattern.exec(prompt)?.[1]?.trim() ?? '';

/** Whether the prompt lists a tone. */
const offeredIn = (prompt: string) => (tone: string) => new RegExp(`\\b${tone}\\b`, 'i').test(prompt);

const forms: Form[] = [
  { asks: /<\/Conversation Log>/, answer: summarise },
  { asks: /manager_reply/, answer: firstReply },
  { asks: /\[reply to generate in /, answer: nextReply },
  { asks: /TotalRES/, answer: replyScore },
  { asks: /core_value_ID = /, answer: alignment },
  { asks: /^Summarize an employee's/, answer: recentHighlights },
  { asks: /^Evaluate the effectiveness/, answer: gradeExample },
  { asks: /^Improve the following performance feedback/, answer: improveExample },
  {
    asks: /rate how well "/,
    answer(prompt) {
      const start = prompt.indexOf('Response: "');
      const end = prompt.lastIndexOf('"\n');
      const [instructions, form] = [prompt.slice(0, start), prompt.slice(end)];
      const text = prompt.slice(start + 'Response: "'.length, end);
      const analysis = analyseText(text, find(/rate how well "([^"]*)"/, prompt), offeredIn(instructions));
      const { rating, tone } = analysis;
      if (!form.includes('explanation')) return { rating, tone };
      const language = find(/sentences in ([^"'}\n]+)/, form);
      return { rating, tone, explanation: advise(analysis, isHarsh(tone), language).join(' ') };
    },
  },
  {
    asks: /\{\s*"?highlight"?:/,
    answer(prompt) {
      const text = find(/^Text: "([\s\S]*)"\s*\n\s*\n?Highlight/, prompt);
      return { highlight: highlight(text, find(/ where "([^"]*)" is strongly/, prompt)) };
    },
  },
  {
    asks: /AI Skills Coach Prompt/,
    answer(prompt) {
      const analysis = analyseText(find(/FEEDBACK\W*?"([\s\S]*?)"\s*\n/, prompt), find(/SKILL\W+([^\n"]+)/, prompt));
      return advise(analysis, isHarsh(analysis.tone), find(/Language: (.+)/, prompt)).join('\n\n');
    },
  },
  {
    asks: /dominant tone/,
    answer(prompt) {
      const end = prompt.search(/\btone"?\. /);
      return { tone: analyseText(prompt.slice(end), '', offeredIn(prompt.slice(0, end))).tone };
    },
  },
];

/** Answers a prompt: with text, or with JSON as text if the prompt asks for it. */
export function replyTo(prompt: string): string {
  const answer =
    forms.find(({ asks }) => asks.test(prompt))?.answer(prompt) ?? advise(analyseText(prompt, ''), false, '').join(' ');
  return typeof answer === 'string' ? answer : JSON.stringify(answer);
}

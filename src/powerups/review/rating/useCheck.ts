import { useEffect, useRef, useState } from 'react';
import { useTimers } from '#/shared/scene/hooks';
import { OpenAIGemAssisted } from '#/shared/writing/assistants';
import { type Rating, UNCHECKED } from '../review';
import type { Aspect } from './aspects';
import { type Background, checkPrompt, suggestionPrompt } from './prompts';
import { isWeak, VAGUE, verdictOf } from './verdict';

interface Options {
  aspect: Aspect;
  /** First name of the reviewed person. */
  name: string;
  background: Background;
  rating: Rating;
  onChange: (changed: Partial<Rating>) => void;
  onPassed: () => void;
}

const TIME_TO_READ = 1000;

/** Resolves to the verdict, or to `UNCHECKED` if the language model fails: an outage must not block a review. */
const judge = ({ grade }: Aspect, prompt: string): Promise<number> =>
  grade(prompt).then(verdictOf, (error: unknown) => {
    console.debug('An example was not checked', error);
    return UNCHECKED;
  });

/** Has a language model check the example of a rating. Responses that arrive after the step has closed are ignored. */
export function useCheck({ aspect, name, background, rating, onChange, onPassed }: Options) {
  const [stage, setStage] = useState<'checking' | 'improving'>();
  const [doubts, setDoubts] = useState(false);
  const after = useTimers();
  const latest = useRef(0);
  useEffect(
    () => () => {
      latest.current += 1;
    },
    [],
  );

  const check = async (again: boolean) => {
    latest.current += 1;
    const mine = latest.current;
    const { level, example: text } = rating;
    const example = { name, rating: aspect.levels[level - 1]?.name[0] ?? '', text };
    const prompt = checkPrompt(aspect, example);
    setStage('checking');
    onChange({ prompt });

    const verdict = await judge(aspect, prompt);
    if (latest.current !== mine) return;
    onChange({ verdict, checked: { level, example: text }, insists: false, suggestion: undefined });
    if (!isWeak(verdict)) {
      after(TIME_TO_READ, onPassed);
      return;
    }

    setStage('improving');
    const suggestion = await OpenAIGemAssisted(suggestionPrompt(aspect, example, background), aspect.kind);
    if (latest.current !== mine) return;
    setStage(undefined);
    onChange({ suggestion });
    setDoubts(again && verdict === VAGUE);
  };

  return {
    stage,
    /** The example is still vague, and the manager decides whether to keep it. */
    doubts,
    check: (again: boolean) => void check(again),
    insist() {
      setDoubts(false);
      onChange({ insists: true });
      after(300, onPassed);
    },
    tryAgain: () => setDoubts(false),
  };
}

import { useContext, useEffect, useState } from 'react';
import { Answer, Answers } from './Answer';
import { autosaveAnswer } from './answerDraft';

/**
 * Returns the answer to a request with its draft, which is restored after a restart too. `create` returns an empty
 * form.
 */
export function useAnswerDraft<Form extends object>(key: string, create: () => Form): Answer<Form> {
  const answers = useContext(Answers);
  const [answer] = useState(() => {
    const started = (answers.get(key) as Answer<Form> | undefined) ?? new Answer(create());
    answers.set(key, started);
    return started;
  });
  useEffect(() => autosaveAnswer(key, answer), [key, answer]);
  return answer;
}

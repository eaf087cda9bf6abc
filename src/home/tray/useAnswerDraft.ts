import { useContext, useEffect, useState } from 'react';
import { Answer, Answers } from './Answer';
import { autosaveAnswer } from './answerDraft';

/** The answer to a request as the user has left it, also before the app was closed; at first an empty form. */
export function useAnswerDraft<Form extends object>(key: string, create: () => Form): Answer<Form> {
  const answers = useContext(Answers);
  const [answer] = useState(() => {
    const begun = (answers.get(key) as Answer<Form> | undefined) ?? new Answer(create());
    answers.set(key, begun);
    return begun;
  });
  useEffect(() => autosaveAnswer(key, answer), [key, answer]);
  return answer;
}

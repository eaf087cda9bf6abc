import { useContext, useEffect, useState } from 'react';
import { Answer, Answers } from './Answer';
import { keepAnswer } from './keeping';

/** The answer to a request as the user has left it, also before the app was closed; at first an empty form. */
export function useKeptAnswer<Form extends object>(key: string, create: () => Form): Answer<Form> {
  const answers = useContext(Answers);
  const [answer] = useState(() => {
    const begun = (answers.get(key) as Answer<Form> | undefined) ?? new Answer(create());
    answers.set(key, begun);
    return begun;
  });
  useEffect(() => keepAnswer(key, answer), [key, answer]);
  return answer;
}

import { useEffect, useRef } from 'react';
import { type BankQuestion, readBankQuestion } from '#/questions/records';

/** What the bank says about a question, once it has answered. Until then, and without an id, nothing. */
export function useBankQuestion(id: string | undefined): () => BankQuestion {
  const held = useRef<BankQuestion>({});
  useEffect(() => {
    if (!id) return;
    readBankQuestion(id).then(
      (question) => {
        held.current = question ?? {};
      },
      (error: unknown) => console.warn('The question bank did not answer', error),
    );
  }, [id]);
  return () => held.current;
}

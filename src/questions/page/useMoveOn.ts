import type { QuestionItem } from '#/app/store';
import { type Ending, leaveQuestion } from '#/shared/questions/leaveQuestion';
import { useTimers } from '#/shared/scene/hooks';
import { countUse } from '#/shared/user/countUse';

/**
 * Returns a function that moves on to the next page after `pause` milliseconds, and when `settled` has settled. Does
 * nothing if the page has closed before.
 */
export function useMoveOn(item: QuestionItem, ending?: Ending) {
  const after = useTimers();
  return (settled: Promise<unknown>, pause: number, event?: string): void => {
    if (event) countUse(event);
    after(pause, () => void settled.finally(() => leaveQuestion(item, ending)));
  };
}

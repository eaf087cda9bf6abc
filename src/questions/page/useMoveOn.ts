import { models } from '#/app/models';
import type { QuestionItem } from '#/app/store';
import { analytics } from '#/shared/device/analytics';
import { useTimers } from '#/shared/scene/hooks';
import { type Ending, moveOn } from './moveOn';

/** Leaves the page when its pause is over and what it waits for is done, unless it has closed before. */
export function useMoveOn(item: QuestionItem, ending?: Ending) {
  const after = useTimers();
  return (settled: Promise<unknown>, pause: number, event?: string): void => {
    const user = models.user();
    if (event) analytics.event(event, { company: user?.company, user: user?.email, page: event });
    after(pause, () => void settled.finally(() => moveOn(item, ending)));
  };
}

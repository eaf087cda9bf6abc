import { useEffect, useEffectEvent, useRef } from 'react';
import type { SceneProps } from '#/app/router';
import type { Counter } from '#/shared/powerUps';

interface ResultHandlers {
  /** The user has given coins with this power-up. */
  onGiven(counter: Counter): void;
  onReviewed(): void;
}

/**
 * Calls a handler when a power-up scene has passed back a result. Scene params accumulate: those of earlier results are
 * still set, so only one that has changed counts.
 */
export function useSceneResults(returned: SceneProps<'quizend'>, act: ResultHandlers): void {
  const known = useRef(returned);
  const compare = useEffectEvent((before: typeof returned) => {
    const { threecoins2, fivecoins2, onegem, refresh } = returned;
    if (threecoins2 !== before.threecoins2) act.onGiven('threecoins');
    else if (fivecoins2 !== before.fivecoins2) act.onGiven('fivecoins');
    else if (onegem && refresh !== before.refresh) act.onReviewed();
  });
  useEffect(() => {
    const before = known.current;
    known.current = returned;
    compare(before);
  }, [returned]);
}

import { useEffect, useEffectEvent, useRef } from 'react';
import type { SceneProps } from '#/app/router';
import type { Counter } from '#/shared/powerUps';

interface Returns {
  /** Coins were given with this power-up. */
  onGiven(counter: Counter): void;
  onReviewed(): void;
}

/** Acts once on what each scene hands back. The marks of earlier returns stay among the props. */
export function useSceneResults(returned: SceneProps<'quizend'>, act: Returns): void {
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

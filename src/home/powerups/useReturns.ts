import { useEffect, useEffectEvent, useRef } from 'react';
import type { SceneProps } from '#/app/router';
import type { Counter } from '#/shared/powerUps';

interface Returns {
  /** Coins were given: what is left of the power-up's charge. */
  gave(counter: Counter, days: number): void;
  reviewed(): void;
}

/** Acts once on what each scene hands back. The marks of earlier returns stay among the props. */
export function useReturns(returned: SceneProps<'quizend'>, act: Returns): void {
  const known = useRef(returned);
  const compare = useEffectEvent((before: typeof returned) => {
    const { threecoins = 1, threecoins2, fivecoins = 1, fivecoins2, onegem, refresh } = returned;
    if (threecoins2 !== before.threecoins2) act.gave('threecoins', threecoins === 1 ? 0 : threecoins);
    else if (fivecoins2 !== before.fivecoins2) act.gave('fivecoins', fivecoins === 1 ? 0 : fivecoins);
    else if (onegem && refresh !== before.refresh) act.reviewed();
  });
  useEffect(() => {
    const before = known.current;
    known.current = returned;
    compare(before);
  }, [returned]);
}

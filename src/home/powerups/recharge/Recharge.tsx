import { useEffect, useEffectEvent, useState } from 'react';
import { useIsOnTop } from '#/shared/scene/hooks';
import { currentUser } from '#/shared/user';
import { SILENCE_SECONDS, within } from '#/shared/within';
import type { CoinTile } from '../coinTiles';
import { readPowerUps } from '../records';
import type { LastRecognition } from './lastRecognition';
import { RechargeSheet } from './RechargeSheet';
import { readLastRecognition } from './records';

interface Props {
  tile: CoinTile;
  remaining: string;
  /** It has charged by itself meanwhile. */
  onFull: () => void;
  onRefill: () => void;
  onClose: () => void;
}

/** One opening of the sheet. It belongs to the tile that was tapped, and refills it once at most. */
export function Recharge({ tile, remaining, onFull, onRefill, onClose }: Props) {
  const isOnTop = useIsOnTop();
  const [last, setLast] = useState<LastRecognition>();
  const skip = useEffectEvent(onFull);
  const giveUp = useEffectEvent(onClose);
  useEffect(() => {
    let open = true;
    const email = currentUser()?.email ?? '';
    within(SILENCE_SECONDS, () => Promise.all([readPowerUps(email), readLastRecognition(email, tile)])).then(
      ([record, found]) => {
        if (!open) return;
        if (record[tile.counter] === tile.full) skip();
        else setLast(found);
      },
      (error: unknown) => {
        console.warn('The recharge could not be offered', error);
        if (open) giveUp();
      },
    );
    return () => {
      open = false;
    };
  }, [tile]);
  return last && isOnTop ? (
    <RechargeSheet coins={tile.coins} last={last} remaining={remaining} onRefill={onRefill} onClose={onClose} />
  ) : null;
}

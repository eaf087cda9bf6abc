import { useEffect, useRef, useState } from 'react';
import { type Report, readDirectReports } from '#/shared/people';
import { currentUser } from '#/shared/user';
import { type Charge, learned } from './charge';
import { type Counter, coinTiles } from './coinTiles';
import { readPowerUps } from './records';

type Charges = Readonly<Record<Counter, Charge>>;

const nothing: Charges = { threecoins: { days: 0 }, fivecoins: { days: 0 } };
const nobody: readonly Report[] = [];

/** What the user's power-ups have charged, read anew with each visit, and whom the user reviews. */
export function usePowerUps(visit: number) {
  const [charges, setCharges] = useState(nothing);
  /** Unknown until the first answer. */
  const [reviews, setReviews] = useState<boolean>();
  const [reports, setReports] = useState(nobody);
  const asked = useRef(0);

  const read = async () => {
    const email = currentUser()?.email;
    if (!email) return;
    const turn = ++asked.current;
    const isLatest = () => turn === asked.current;
    try {
      const { threecoins = 0, fivecoins = 0, onegem } = await readPowerUps(email);
      if (!isLatest()) return;
      setCharges((shown) => ({
        threecoins: learned(shown.threecoins, threecoins, coinTiles.threecoins.full),
        fivecoins: learned(shown.fivecoins, fivecoins, coinTiles.fivecoins.full),
      }));
      setReviews(Boolean(onegem));
      const found = onegem ? await readDirectReports() : nobody;
      if (isLatest()) setReports(found);
    } catch (error) {
      console.warn('The power-ups were not read', error);
    }
  };
  const latest = useRef(read);
  latest.current = read;

  useEffect(() => {
    if (visit > 0) void latest.current();
    return () => {
      asked.current += 1;
    };
  }, [visit]);

  const charge = (counter: Counter, to: Charge) => setCharges((shown) => ({ ...shown, [counter]: to }));
  /** A review was sent: the tile rests until the records are read anew. */
  const rest = () => setReports(nobody);
  return { charges, reviews, reports, read, charge, rest };
}

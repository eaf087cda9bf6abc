import { useEffect, useState } from 'react';
import type { CheckedIn } from '../arrivals/checkIns';
import { CheckedInNotice } from './CheckedInNotice';
import { Nudges, useNudges } from './nudges/Nudges';
import { shouldAskForLocation, WeatherPrompt } from './WeatherPrompt';

/**
 * Shows one after the other: the weather prompt, the nudges, and who has checked in. The dialogs would cover that
 * notice, which is gone after a few seconds.
 */
export function DialogsAndCheckIns({ checkedIn }: { checkedIn?: readonly CheckedIn[] }) {
  const [asks, setAsks] = useState<boolean>();
  useEffect(() => void shouldAskForLocation().then(setAsks, () => setAsks(false)), []);
  const [nudges, setNudges] = useNudges();
  return (
    <>
      {asks && <WeatherPrompt onClose={() => setAsks(false)} />}
      {asks === false && <Nudges nudges={nudges} onChange={setNudges} />}
      <CheckedInNotice checkedIn={checkedIn} waits={asks || nudges.length > 0} />
    </>
  );
}

import { useRef, useState } from 'react';
import { isOnline } from '#/shared/device/connection';

type Save = (write: () => Promise<unknown>, saved: () => void, refused?: () => void) => void;

/**
 * Returns whether a write is running, and a function that starts one; it does nothing during an earlier write. `saved`
 * is called after the write, `refused` if it has failed or the device is offline.
 */
export function useSaving(): [saving: boolean, save: Save] {
  const [saving, setSaving] = useState(false);
  const busy = useRef(false);

  async function run(...[write, saved, refused]: Parameters<Save>): Promise<void> {
    busy.current = true;
    setSaving(true);
    try {
      await write();
      saved();
    } catch (error) {
      console.warn('A setting was not saved', error);
      refused?.();
    } finally {
      busy.current = false;
      setSaving(false);
    }
  }
  return [
    saving,
    (write, saved, refused) => {
      if (busy.current) return;
      if (isOnline()) void run(write, saved, refused);
      else refused?.();
    },
  ];
}

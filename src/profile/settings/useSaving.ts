import { useRef, useState } from 'react';
import { isOnline } from '#/shared/device/connection';

type Save = (write: () => Promise<unknown>, saved: () => void) => void;

/**
 * What shall show only once the cloud has it: `saved` follows the write. Nothing happens without a connection, when the
 * cloud refuses, or while an earlier write is under way, of which the first value tells.
 */
export function useSaving(): [saving: boolean, save: Save] {
  const [saving, setSaving] = useState(false);
  const busy = useRef(false);

  async function run(write: () => Promise<unknown>, saved: () => void): Promise<void> {
    busy.current = true;
    setSaving(true);
    try {
      await write();
      saved();
    } catch (error) {
      console.warn('A setting was not saved', error);
    } finally {
      busy.current = false;
      setSaving(false);
    }
  }
  return [
    saving,
    (write, saved) => {
      if (!busy.current && isOnline()) void run(write, saved);
    },
  ];
}

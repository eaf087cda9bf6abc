import { useRef, useState } from 'react';
import { isOnline } from '#/shared/device/connection';

type Save = (write: () => Promise<unknown>, saved: () => void, refused?: () => void) => void;

/**
 * What shall show only once the cloud has it: `saved` follows the write, and `refused` where it failed or there is no
 * connection. Nothing happens while an earlier write is under way, of which the first value tells.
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

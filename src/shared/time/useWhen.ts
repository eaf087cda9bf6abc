import { useLanguage } from '#/app/store/language';
import { getFormatEN, getFormatTH } from '#/shared/time/words';
import { useUser } from '#/shared/user';

/** Says when something in a conversation was written. `beforeTime` stands before the hour in Thai. */
export function useWhen(beforeTime: '' | 'เวลา' = 'เวลา'): (stamp: string | undefined) => string {
  const timezone = useUser()?.timezone;
  const thai = useLanguage() === 'th';
  return (stamp) => {
    if (!stamp) return '';
    return thai ? getFormatTH(stamp, timezone, undefined, beforeTime) : getFormatEN(stamp, timezone);
  };
}

import { useLanguage } from '#/app/store/language';
import { getFormatEN, getFormatTH } from '#/shared/time/words';
import { useUser } from '#/shared/user';

/** Says when something in a conversation was written. */
export function useWhen(): (stamp: string | undefined) => string {
  const timezone = useUser()?.timezone;
  const thai = useLanguage() === 'th';
  return (stamp) => {
    if (!stamp) return '';
    return thai ? getFormatTH(stamp, timezone, undefined, 'เวลา') : getFormatEN(stamp, timezone);
  };
}

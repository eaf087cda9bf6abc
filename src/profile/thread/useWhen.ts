import { useAppSelector } from '#/app/store';
import { getFormatEN, getFormatTH } from '#/shared/time/words';
import { useUser } from '#/shared/user';

/** Says when something in a conversation was written. */
export function useWhen(): (stamp: string | undefined) => string {
  const timezone = useUser()?.timezone;
  const thai = useAppSelector((state) => state.main.language === 'th');
  return (stamp) => {
    if (!stamp) return '';
    return thai ? getFormatTH(stamp, timezone, undefined, 'เวลา') : getFormatEN(stamp, timezone);
  };
}

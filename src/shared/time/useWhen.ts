import { useLanguage } from '#/app/store/language';
import { useNow } from './clock';
import { momentOf } from './index';
import { getFormatEN, getFormatTH, writtenOn } from './words';
import { useWritersZone, type Written } from './written';

type Tell = (time: string, zone: number, now: Date, thai: boolean) => string;

function useTold(tell: Tell): (...written: Written) => string {
  const zoneOfWriter = useWritersZone();
  const thai = useLanguage() === 'th';
  const minute = useNow();
  return (...written) => {
    const [time] = written;
    if (!time) return '';
    const zone = zoneOfWriter(...written);
    // Nothing was written later than now.
    const now = Math.max(minute.getTime(), momentOf(time, zone).getTime());
    return tell(time, zone, new Date(now), thai);
  };
}

/** Says when somebody has written something. `beforeTime` stands before the hour in Thai. */
export const useWhen = (beforeTime: '' | 'เวลา' = 'เวลา') =>
  useTold((time, zone, now, thai) => (thai ? getFormatTH(time, zone, now, beforeTime) : getFormatEN(time, zone, now)));

/** The same of whoever must not be known by it: the hour tells where somebody lives. */
export const useWhatDay = () => useTold(writtenOn);

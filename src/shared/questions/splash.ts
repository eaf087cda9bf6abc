import { deviceKeys } from '#/shared/device/keys';
import { deviceDay } from '#/shared/time';

/** Whether this is the day's first look at the questions, which the splash opens. Remembers that it was. */
export async function isFirstToday(): Promise<boolean> {
  const today = deviceDay();
  const remember = (first: boolean) =>
    Promise.all([
      first && deviceKeys.save('secondsplash_date', today),
      deviceKeys.save('show_secondsplash', first ? '1' : '0'),
    ]);
  let first = false;
  try {
    first = (await deviceKeys.read('secondsplash_date')) !== today;
    await remember(first);
  } catch {
    try {
      await remember(true);
      first = true;
    } catch (error) {
      console.warn('The day of the splash was not kept', error);
    }
  }
  return first;
}

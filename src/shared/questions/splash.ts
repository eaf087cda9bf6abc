import { deviceKeys } from '#/shared/device/keys';
import { deviceDay } from '#/shared/time';

/** Whether the questions are opened for the first time today, which shows the splash. Stores that they were. */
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
      console.warn('The day of the splash was not stored', error);
    }
  }
  return first;
}

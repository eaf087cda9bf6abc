import { pause } from '#/shared/records/line';

const TAKE_OFF = 50;

/** Ends once what a tap has changed is on its way over the screen: work that can wait until then does not make it stutter. */
export const takeOff = (): Promise<void> => pause(TAKE_OFF);

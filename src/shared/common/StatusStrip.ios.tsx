import { PhoneVeil } from './PhoneVeil';

/** It fades into the scene: below a wide camera it would stand there like a bar. */
export const StatusStrip = PhoneVeil;
